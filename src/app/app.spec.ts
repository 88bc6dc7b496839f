import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component, EventEmitter } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AppAuthInterceptor } from '~/auth/app';
import { AuthInterceptor } from '~/auth/core';
import { MaintenanceInterceptor, PluginsFacadeService } from '~/mobile-platform';
import { HeaderService } from '~/shared';
import { draw } from '~/testing';
import { SOLVANCE_CONFIG } from '~/ui/solvance';
import { QUARL_CONFIG_OPTIONS } from '~/widget-core';
import { AppComponent } from './app.component';
import { AppModule } from './app.module';

@Component({ template: '' })
class Page {}

/** Starts the whole app with an empty page at every address. */
function launch() {
  localStorage.clear();
  TestBed.configureTestingModule({ imports: [AppModule], providers: [provideHttpClientTesting()] });
  const router = TestBed.inject(Router);
  router.resetConfig([{ path: '**', component: Page }]);
  const { host, show } = draw(AppComponent);
  const http = TestBed.inject(HttpTestingController);
  const switchOn = (...plugins: string[]) => {
    TestBed.inject(PluginsFacadeService).loadStatus();
    const status = Object.fromEntries(plugins.map(plugin => [plugin, true]));
    http
      .match(({ url }) => url.endsWith('/views/plugins/status'))
      .at(-1)
      ?.flush(status);
  };
  const frame = () => {
    show();
    const toolbar = host.querySelector<HTMLElement>('.app-header__toolbar');
    return {
      header: toolbar && [...toolbar.querySelectorAll('button')].map(({ ariaLabel }) => ariaLabel),
      color: toolbar?.style.getPropertyValue('--header-bg-color'),
      tabs: [...host.querySelectorAll('ion-tab-button')].map(({ tab }) => tab),
    };
  };
  return { router, host, frame, switchOn };
}

it('lets requests pass the interceptors from the session to the network, and settles what the component sets ask for', () => {
  launch();
  expect(TestBed.inject(HTTP_INTERCEPTORS).map(({ constructor }) => constructor)).toEqual([
    AuthInterceptor,
    AppAuthInterceptor,
    MaintenanceInterceptor,
  ]);
  expect(TestBed.inject(QUARL_CONFIG_OPTIONS)).toEqual({ enableExperimentalBindings: true });
  expect(TestBed.inject(SOLVANCE_CONFIG)).toEqual({ brandingV3: true });
});

const [dashboard, board, account] = ['/page/dashboard', '/page/bulletin-board', '/account'];
const blue = 'var(--primary-highlight-active)';

it.each([
  { plugins: [], url: dashboard, header: ['tune'], color: blue, tabs: [] },
  { plugins: ['bulletin-board'], url: account, header: ['back'], color: '#fff', tabs: [dashboard, board, account] },
  { plugins: ['bulletin-board'], url: `${dashboard}?x=1`, header: [], color: blue, tabs: [] },
  { plugins: ['social'], url: account, header: ['back', 'person outline'], color: '#fff', tabs: [dashboard, account] },
  { plugins: ['social'], url: '/tasks/list/', header: ['back'], color: '#fff', tabs: [] },
  { plugins: [], url: '/', header: null, color: undefined, tabs: [] },
  { plugins: [], url: '/osso/lockout', header: null, color: undefined, tabs: [] },
])('frames $url with $plugins', async ({ plugins, url, ...expected }) => {
  const { router, frame, switchOn } = launch();
  await router.navigateByUrl('/elsewhere');
  switchOn(...plugins);
  await router.navigateByUrl(url);
  await expect.poll(frame).toEqual(expected);
});

it('shows the icons of a screen until it is left, in their order among the others', async () => {
  const { router, host, frame } = launch();
  const emitter = new EventEmitter<void>();
  const deleted = vi.fn();
  emitter.subscribe(deleted);
  // Added before the navigation ends, as by a screen that is being opened.
  TestBed.inject(HeaderService).addIcons([{ icon: 'delete', collection: 'legacy_kvrui', pos: 1, emitter, link: '/tasks' }]);
  await router.navigateByUrl(dashboard);
  await expect.poll(() => frame().header).toEqual(['delete', 'tune']);

  host.querySelector<HTMLElement>('[aria-label=delete]')?.click();
  expect(deleted).toHaveBeenCalledOnce();
  expect(router.url).toBe(dashboard);
  await router.navigateByUrl(account);
  expect(frame().header).toEqual(['back', 'tune']);
});
