import { Component, InjectionToken, NgModule, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { bundleAddress } from './bundle-address';
import { DYNAMIC_COMPONENT } from '~/widget-core';
import { DynamicLoaderService } from './dynamic-loader.service';
import sharedKeys from './shared-keys.json';
import { SHARED_WIDGET_MODULES } from './shared-modules';

@Component({ template: '' })
class Page {}

@NgModule()
class Bundle {}

function loader(): DynamicLoaderService {
  TestBed.configureTestingModule({ providers: [DynamicLoaderService, provideRouter([{ path: 'a', children: [] }])] });
  return TestBed.inject(DynamicLoaderService);
}

it.each([
  ['https://other.host/api/widget/card-widget', '/assets/widgets/card-widget.umd.js'],
  ['/Widget/x/widget/card-widget', '/assets/widgets/card-widget.umd.js'],
  ['https://host/Widget/card-widget', '/assets/widgets/card-widget.umd.js'],
  ['card-widget', 'card-widget.umd.js'],
])('takes the bundle of %j from the app itself', (url, address) => expect(bundleAddress(url)).toBe(address));

it('hands bundles the live modules of the app, under the keys that they are built with', async () => {
  const service = loader();
  const before = document.querySelectorAll('script[type=systemjs-importmap]').length;
  await service.register({});
  expect(document.querySelectorAll('script[type=systemjs-importmap]').length).toBe(before);

  const live = { token: new InjectionToken('shared') };
  await service.register({ one: live, two: {} });
  const map = [...document.querySelectorAll('script[type=systemjs-importmap]')].at(-1);
  expect(map?.textContent).toBe(JSON.stringify({ imports: { one: './lib/one', two: './lib/two' } }, null, 3));
  expect((await service.load('one'))['token']).toBe(live.token);

  await service.register({ one: { token: 'late' } });
  expect((await service.load('one'))['token']).toBe(live.token);
});

it('has every shared module, each from the moment when a bundle first asks for it', async () => {
  const asked: string[] = [];
  const modules = Object.entries(SHARED_WIDGET_MODULES).map(([key, load]) => [key, () => (asked.push(key), load())] as const);
  expect(modules.map(([key]) => key)).toEqual(sharedKeys);
  const service = loader();
  await service.register(Object.fromEntries(modules));
  expect(asked).toEqual([]);

  for (const key of sharedKeys) expect(Object.keys(await service.load(key)).length, key).toBeGreaterThan(0);
  expect(asked).toEqual(sharedKeys);
  expect((await service.load('@angular/core'))['Component']).toBe(Component);
  expect((await service.load('trdx-ostrelos-ui-widget-core'))['DYNAMIC_COMPONENT']).toBe(DYNAMIC_COMPONENT);
  // Long, since it loads both component sets in hundreds of files.
}, 120_000);

it('runs no bundle from a server that neither the app nor its settings name', async () => {
  const service = loader();
  for (const address of ['https://elsewhere.example/card-widget.umd.js', 'data:text/javascript,System.register([],()=>({}))'])
    await expect(service.load(address)).rejects.toThrow('No widgets are taken from');
});

it('asks again for what could not be fetched', async () => {
  const service = loader();
  const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ value: 1 });
  await service.register({ unsteady: load });
  await expect(service.load('unsteady')).rejects.toThrow('offline');
  expect((await service.load('unsteady'))['value']).toBe(1);
});

it('adds routes to the router, below a parent where one is named', () => {
  const service = loader();
  service.registerRoute(Bundle, { path: 'b', data: { x: 1 } });
  service.registerRouteInModule(Bundle, { path: 'inner' }, ['a']);
  service.registerRouteInModule(Bundle, { path: 'inner' }, ['a']);
  expect(TestBed.inject(Router).config.map(({ path, data }) => [path, data])).toEqual([
    ['a', undefined],
    ['b', { x: 1 }],
  ]);
  expect(TestBed.inject(Router).config[0].children?.map(({ path }) => path)).toEqual(['inner']);

  const complaint = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  service.registerRouteInModule(Bundle, { path: 'inner' }, ['a', 'nowhere']);
  expect(complaint).toHaveBeenCalledWith('Couldn\'t find route with paths "a, nowhere"');
});

it('makes a factory for the component that a module names', async () => {
  const token = new InjectionToken<Type<unknown>>('root');
  @NgModule({ providers: [{ provide: token, useValue: Page }] })
  class Named {}
  expect((await loader().getComponentFactory(Named, token)).componentType).toBe(Page);
});
