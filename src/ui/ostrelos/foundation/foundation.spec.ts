/*
 * Checks the shared services as the root module provides them: asset paths and settings, the width
 * classes, the accordion messages and the window token. One test also builds child injectors, to
 * show when a lazily loaded part shares the services and when it gets its own.
 */
import { createEnvironmentInjector, EnvironmentInjector, importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrAccordionClickService } from './accordion-click.service';
import { KvrBreakpoint, KvrBreakpointService } from './breakpoint.service';
import { KvrConfigService } from './config.service';
import { KvrWindowRef } from './window-refs';

// A fresh injector for each test keeps settings made in one from reaching the next.
beforeEach(() => TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot()] }));

// The setter strips a single leading slash and adds a closing one if needed. So '/mine' becomes
// 'mine/' and, behind the deploy URL '/', '/mine/'; '//mine/' keeps one of its slashes and ends up
// as '//mine/'.
it.each([
  ['ostrel-assets/', '/ostrel-assets/'],
  ['/mine', '/mine/'],
  ['//mine/', '//mine/'],
  ['', '//'],
])('finds the assets below "%s" at %s', (assetsPrefix, url) => {
  const config = TestBed.inject(KvrConfigService);
  expect(config.assetUrl).toBe('/ostrel-assets/');
  // `Object.assign` ignores an undefined source, so calling without settings keeps the defaults.
  config.setConfig(undefined);
  config.setConfig({ assetsPrefix });
  expect(config.assetUrl).toBe(url);
});

it('copies only own settings', () => {
  const config = TestBed.inject(KvrConfigService);
  config.setConfig(Object.assign(Object.create({ inherited: 1 }), { isFormV2Enabled: true }));
  expect(config.getConfig().isFormV2Enabled).toBe(true);
  expect(config).not.toHaveProperty('inherited');
});

// With `forRoot()` the child injector holds providers of its own and creates a new config, whose
// form style is unset. Without it the lookup goes on to the parent and finds the same instance.
it('gives a lazy module that asks for root services a second set, in the first form style', () => {
  TestBed.inject(KvrConfigService).setFormV2(true);
  const lazy = createEnvironmentInjector([importProvidersFrom(OstrelOSModule.forRoot())], TestBed.inject(EnvironmentInjector));
  const plain = createEnvironmentInjector([importProvidersFrom(OstrelOSModule)], TestBed.inject(EnvironmentInjector));
  expect(lazy.get(KvrConfigService).isFormV2Enabled).toBeUndefined();
  expect(plain.get(KvrConfigService)).toBe(TestBed.inject(KvrConfigService));
});

it('names the width class of the window when it changes', () => {
  const width = vi.spyOn(window, 'innerWidth', 'get');
  const seen: string[] = [];
  width.mockReturnValue(767);
  const subscription = TestBed.inject(KvrBreakpointService).breakpoint$.subscribe(name => seen.push(name));
  // 768 and 1024 share one class, as do 1025 and 2000, so these four resizes add only two names to
  // the one emitted on subscribing.
  for (const next of [768, 1024, 1025, 2000]) {
    width.mockReturnValue(next);
    window.dispatchEvent(new Event('resize'));
  }
  subscription.unsubscribe();
  width.mockRestore();
  expect(seen).toEqual([KvrBreakpoint.SMALL, KvrBreakpoint.MEDIUM, KvrBreakpoint.LARGE]);
});

it('tells clicked accordions to those that listen', () => {
  const clicks = TestBed.inject(KvrAccordionClickService);
  const heard: unknown[] = [];
  // The service keeps no past clicks, so one sent before anybody subscribes is not delivered
  // later.
  clicks.next('lost');
  clicks.subscribe(accordion => heard.push(accordion));
  clicks.next('first');
  expect(heard).toEqual(['first']);
});

it('gives the window reference as a class', () => {
  expect(TestBed.inject<unknown>('windowObject' as never)).toBe(KvrWindowRef);
});
