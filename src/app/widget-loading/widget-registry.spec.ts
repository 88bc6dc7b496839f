import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { MaintenanceService } from '~/mobile-platform';
import { PlatformTestingModule } from '~/testing/platform';
import { IN_BACKGROUND } from '~/util';
import { DynamicComponentLoaderModule, QuarlManifestManagerService, type WidgetManifest } from '~/widget-core';
import { DynamicLoaderService } from './dynamic-loader.service';
import { WidgetRegistryService } from './widget-registry.service';

const entries = [
  { componentId: 'card-widget', url: '/api/widget/card-widget', blockConfig: { initialConfig: {} } },
  { componentId: 'card-configurator', url: '/api/widget/card-configurator' },
];

function start() {
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, DynamicComponentLoaderModule.forRootDeferred()],
    providers: [DynamicLoaderService, provideRouter([{ path: 'tasks', children: [] }])],
  });
  const http = TestBed.inject(HttpTestingController);
  const manifests = TestBed.inject(QuarlManifestManagerService);
  const seen: { ready?: boolean; failure?: unknown; manifests: WidgetManifest[] } = { manifests: [] };
  manifests.failure$.subscribe(failure => (seen.failure = failure));
  manifests.ready$.subscribe(ready => (seen.ready = ready));
  manifests.manifests$.subscribe(list => (seen.manifests = list));
  TestBed.inject(WidgetRegistryService).start();
  const asked = () => http.match(({ urlWithParams }) => urlWithParams.endsWith('/widget/manifest?type=widget'));
  const router = TestBed.inject(Router);
  return { seen, asked, router, paths: () => router.config.map(({ path }) => path) };
}

it('makes a block type and a route of each widget', () => {
  const { seen, asked, paths } = start();
  asked()[0].flush(entries);
  expect(seen.ready).toBe(true);
  expect(paths()).toEqual(['tasks', 'card-widget', 'card-configurator']);
  expect(seen.manifests.map(({ path, blockConfig }) => [path, blockConfig])).toEqual([
    ['card-widget', { initialConfig: {} }],
    ['card-configurator', undefined],
  ]);
});

it('asks again at the next navigation and after an outage, until there is an answer', async () => {
  const { seen, asked, router, paths } = start();
  const refuse = () => asked()[0].flush('', { status: 500, statusText: 'broken' });
  asked()[0].flush({ unexpected: [] });
  expect(seen).toMatchObject({ ready: false, failure: expect.any(TypeError) });
  await router.navigateByUrl('/tasks');
  refuse();
  expect(seen).toMatchObject({ ready: false, failure: { status: 500 } });

  const maintenance = TestBed.inject(MaintenanceService);
  maintenance.isMaintenance$.next(true);
  maintenance.hideMaintenanceWindow();
  const [last] = asked();
  expect(last.request.context.get(IN_BACKGROUND)).toBe(true);
  last.flush([]);
  expect([seen.ready, seen.failure, paths()]).toEqual([true, undefined, ['tasks']]);
  await router.navigateByUrl('/');
  expect(asked()).toEqual([]);
});
