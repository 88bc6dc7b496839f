import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { Component, type Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  AppAuthGuard,
  AppAuthInterceptor,
  AppAuthModule,
  AuthenticationConfigService,
  type AuthProviderConfig,
  AuthService,
} from '~/auth/app';
import { AuthFacade, AuthModule, MfaActions } from '~/auth/core';
import { InAppBrowser } from '~/device';
import {
  DimensionsStoreModule,
  I18nActions,
  LoaderService,
  PersonProfileStoreModule,
  PluginsStoreModule,
  ToastService,
} from '~/mobile-platform';
import { FakePhone } from './device';
import { FakeInAppBrowser } from './in-app-browser';
import { PlatformTestingModule } from './platform';
import { jwt, TEST_CONFIG } from './sign-in';

export const API = 'http://back.end/api';
export const TOKEN = jwt({ sub: 'ada', exp: Date.now() / 1000 + 3600 });

@Component({ template: '' })
class Page {}

/** Starts the app's sign-in on a phone, with what its local storage held before. */
export function launch(storage: Record<string, string> = {}, providers: Provider[] = []) {
  localStorage.clear();
  sessionStorage.clear();
  for (const [key, value] of Object.entries(storage)) localStorage.setItem(key, value);
  globalThis.encode_deviceprint = () => 'print';

  const phone = new FakePhone();
  const browser = new FakeInAppBrowser();
  const toasts: string[] = [];
  const loader = { isUp: false, show: () => void (loader.isUp = true) };
  const hide = vi.fn(async () => void (loader.isUp = false));
  TestBed.configureTestingModule({
    imports: [
      PlatformTestingModule,
      PersonProfileStoreModule,
      DimensionsStoreModule,
      PluginsStoreModule,
      AuthModule.forRoot({ ...TEST_CONFIG, common: { ...TEST_CONFIG.common, apiUrl: API } }),
      AppAuthModule,
    ],
    providers: [
      { provide: HTTP_INTERCEPTORS, useClass: AppAuthInterceptor, multi: true },
      { provide: InAppBrowser, useValue: browser },
      { provide: ToastService, useValue: { error: async (text: string) => void toasts.push(text) } },
      {
        provide: LoaderService,
        useValue: Object.assign(loader, { hold: vi.fn(() => () => undefined), hide, hideUnlessHeld: hide }),
      },
      phone.providers,
      providers,
    ],
  });
  const router = TestBed.inject(Router);
  router.resetConfig([
    { path: 'tasks', component: Page, canActivateChild: [AppAuthGuard], children: [{ path: 'list', component: Page }] },
    { path: '**', component: Page },
  ]);
  const actions: string[] = [];
  TestBed.inject(Actions).subscribe(({ type }) => actions.push(type));
  const http = TestBed.inject(HttpTestingController);
  const store = TestBed.inject(Store);
  const answer = (path: string, body: unknown, status = 200) => {
    const request = http.expectOne(({ url }) => url.endsWith(path));
    request.flush(body as object, { status, statusText: 'answered' });
    return request.request;
  };
  const signIn = () => {
    TestBed.inject(AuthFacade).successfulLogin({ token: TOKEN, refreshToken: 'refresh' });
    store.dispatch(MfaActions.mfaAuthSuccessDone());
  };
  /** Loads the texts of the app. */
  const speak = async () => {
    const general = { 'something-went-wrong': 'Something went wrong.' };
    store.dispatch(I18nActions.loadSuccess({ language: 'en', data: { general } }));
    await Promise.resolve();
  };
  const configure = (config: AuthProviderConfig | undefined) =>
    TestBed.inject(AuthenticationConfigService).cachedConfig$.next(config);
  return {
    auth: TestBed.inject(AuthService),
    router,
    browser,
    toasts,
    hide,
    secrets: phone.secrets,
    actions,
    http,
    answer,
    store,
    signIn,
    speak,
    configure,
  };
}
