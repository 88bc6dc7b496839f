import { Component, inject, Injector, NgModule, type ComponentFactory, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { createBlock, type Block } from './block';
import { DynamicComponentLoaderModule } from './dynamic-component-loader.module';
import { DynamicComponentLoader } from './dynamic-component-loader.service';
import { QuarlManifestManagerService } from './manifest-manager.service';
import { MetaHelperService } from './meta-helper.service';
import { DYNAMIC_COMPONENT_NAME } from './tokens';

@Component({ template: '' })
class Named {}

@Component({ template: '' })
class Registered {}

const byName = { provide: DYNAMIC_COMPONENT_NAME, useValue: Named };

@NgModule({ providers: [byName] })
class OnlyNamed {}

@NgModule({ imports: [DynamicComponentLoaderModule.forChild(Registered)], providers: [byName] })
class Both {}

@NgModule()
class Neither {}

function manager(): QuarlManifestManagerService {
  TestBed.configureTestingModule({ imports: [DynamicComponentLoaderModule.forRootDeferred()] });
  return TestBed.inject(QuarlManifestManagerService);
}

const load = (id: string): Promise<ComponentFactory<unknown>> =>
  firstValueFrom(TestBed.inject(DynamicComponentLoader).getComponentFactory(id));

it('waits for the list of manifests, then finds the component that a bundle names', async () => {
  const manifests = manager();
  const early = load('both-widget');
  for (const [name, module] of Object.entries<Type<unknown>>({ both: Both, named: OnlyNamed, neither: Neither })) {
    const componentId = `${name}-widget`;
    manifests.registerManifest({ componentId, path: componentId, loadChildren: () => Promise.resolve(module) });
  }
  manifests.doneLoading();

  expect((await early).componentType).toBe(Registered);
  expect((await load('named-widget')).componentType).toBe(Named);
  await expect(load('neither-widget')).rejects.toThrow('"neither-widget" does not contain DYNAMIC_COMPONENT as a provider.');
  await expect(load('ghost-widget')).rejects.toBe('DynamicComponentLoader: Unknown componentId "ghost-widget"');
});

it('gives a component the services of its bundle, and ends them with it', async () => {
  const end = vi.fn();
  class Service {
    readonly ngOnDestroy = end;
  }
  @Component({ template: '' })
  class Page {
    readonly service = inject(Service);
  }
  @NgModule({ providers: [Service, { provide: DYNAMIC_COMPONENT_NAME, useValue: Page }] })
  class Bundle {}

  const manifests = manager();
  manifests.registerManifest({ componentId: 'page-widget', path: 'page', loadChildren: () => Promise.resolve(Bundle) });
  manifests.doneLoading();
  const page = (await load('page-widget')).create(TestBed.inject(Injector));
  expect((page.instance as Page).service).toBeInstanceOf(Service);
  expect(end).not.toHaveBeenCalled();
  page.destroy();
  expect(end).toHaveBeenCalledOnce();
});

it('knows block types by their widgets, and the newest of their manifests', () => {
  const manifests = manager();
  const meta = TestBed.inject(MetaHelperService);
  const add = (componentId: string, blockConfig?: object): void =>
    manifests.registerManifest({ componentId, path: componentId, loadChildren: () => Both, blockConfig });
  add('card-widget', { initialConfig: { size: 1 }, events: ['tap'] });
  add('card-configurator', { events: ['none'] });
  expect([meta.getInitialConfig('card'), meta.getBlockEvents('card')]).toEqual([{ size: 1 }, ['tap']]);

  add('card-widget');
  expect([meta.hasBlockConfig('card'), meta.getInitialConfig('card'), meta.getBlockEvents('card')]).toEqual([false, {}, []]);
  let types: string[] = [];
  manifests.blockTypes$.subscribe(latest => (types = latest));
  expect(types).toEqual(['card', 'card']);
});

it('asks at once for all bundles of a layout, also of blocks that others hold among their options', async () => {
  const manifests = manager();
  const asked: string[] = [];
  const lost = new Error('No network');
  let arriving = '';
  for (const type of ['card', 'repeater', 'label', 'button']) {
    const loadChildren = () => (asked.push(type), type === arriving ? Promise.resolve(Both) : Promise.reject(lost));
    manifests.registerManifest({ componentId: `${type}-widget`, path: type, loadChildren });
  }
  manifests.doneLoading();

  const label = { ...createBlock('label'), options: { type: 'unknown' } };
  const repeater = { ...createBlock('repeater'), options: { content: [label, label] } };
  const layout = [{ ...createBlock('card'), items: { content: [repeater] } }];
  const fetch = (blocks: Block[] = layout) => firstValueFrom(TestBed.inject(DynamicComponentLoader).fetchBundles(blocks));
  await expect(fetch()).rejects.toMatchObject({ errors: [lost, lost, lost] });
  expect(asked.sort()).toEqual(['card', 'label', 'repeater']);
  arriving = 'repeater';
  expect(await fetch()).toBe(Both);
  // There is nothing to wait for, and nothing that failed.
  expect(await fetch([createBlock('unknown')])).toBeUndefined();
});
