import { importProvidersFrom, NgZone, type EnvironmentProviders, type Provider, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { cloneDeep } from 'es-toolkit';
import {
  DynamicComponentLoaderModule,
  QuarlManifestManagerService,
  QuarlModule,
  type BlockEvent,
  type BlockTypeConfig,
  type FormState,
  type PageComponent,
} from '~/widget-core';
import { foundationProviders } from '~/ui/ostrelos';
import { render, type Mounted } from './index';

/** The widgets that a page may use: by block type the modules of its bundles, and what its manifest says. */
export type Widgets = Record<string, { module: Type<unknown>; panel?: Type<unknown> } & BlockTypeConfig>;

export interface PageScope {
  blocks: unknown;
  data: unknown;
  /** The events that the page emitted. */
  events: BlockEvent[];
  written: unknown[];
  forms: FormState['state'][];
  copy<T>(value: T): T;
}

export interface DrawnPage extends Mounted<PageScope> {
  renderer: PageComponent;
  /** The page's text, without the white space between its elements. */
  text(): string;
  find<E extends HTMLElement = HTMLElement>(selector: string): E;
}

/** Draws server-configured blocks as the app does, with widgets that are at hand instead of fetched. */
export function drawPage(
  widgets: Widgets,
  blocks: unknown,
  data: unknown = {},
  providers: (Provider | EnvironmentProviders)[] = [],
): DrawnPage {
  const mounted = render<PageScope>(
    `<quarl-renderer [slotConfig]="$any(blocks)" [data]="data" (blockEvent)="events.push($event)"
      (writeDataChange)="written.push(copy($event))" (formStateChange)="forms.push($event.state)" />`,
    { blocks, data, events: [], written: [], forms: [], copy: cloneDeep },
    {
      imports: [QuarlModule],
      providers: [
        importProvidersFrom(QuarlModule.forRoot(), DynamicComponentLoaderModule.forRootDeferred()),
        foundationProviders,
        ...providers,
      ],
    },
  );
  const manifests = TestBed.inject(QuarlManifestManagerService);
  const register = (componentId: string, module: Type<unknown>, blockConfig?: BlockTypeConfig): void =>
    manifests.registerManifest({ componentId, path: componentId, loadChildren: () => module, blockConfig });
  for (const [type, { module, panel, ...blockConfig }] of Object.entries(widgets)) {
    register(`${type}-widget`, module, blockConfig);
    if (panel) register(`${type}-configurator`, panel);
  }
  // Blocks that wait for the manifests are created at once, and their listeners must belong to the app's zone.
  TestBed.inject(NgZone).run(() => manifests.doneLoading());
  mounted.fixture.autoDetectChanges();

  const { host, fixture } = mounted;
  return {
    ...mounted,
    renderer: fixture.debugElement.children[0].componentInstance as PageComponent,
    text: () => (host.textContent ?? '').trim().replace(/\s+/g, ' '),
    find: <E extends HTMLElement>(selector: string) => {
      const found = host.querySelector<E>(selector);
      if (!found) throw new Error(`The page has no ${selector}.`);
      return found;
    },
  };
}

/** Types into a field as a member would. */
export function typeInto(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  field.value = text;
  field.dispatchEvent(new Event('input', { bubbles: true }));
}
