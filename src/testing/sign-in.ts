import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component, type Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { Actions, EffectsModule } from '@ngrx/effects';
import { Store, StoreModule } from '@ngrx/store';
import { AuthModule, mergeAuthConfig, type ProvidedAuthConfig } from '~/auth/core';
import { InAppBrowser } from '~/device';
import { FakeInAppBrowser } from './in-app-browser';

@Component({ template: '' })
class Page {}

/** The settings of the app, with a back end on another origin. */
export const TEST_CONFIG = {
  common: {
    appName: 'TALLIVOCARE_AWS',
    displayName: 'Tallivo Care',
    apiUrl: 'https://back.example/api',
    phoneApp: true,
    loginRoute: '',
    loginSuccessRoute: '/page/dashboard',
    refreshTokenExpiresIn: 1200,
    customNotifications: true,
    customSessionTimeoutLogout: true,
    customHeaders: { 'x-kvr-app-id': 'tallivo-care' },
  },
  osso: {
    ossoLoginUrl: 'https://idp.example/login',
    ossoFailureUrl: 'https://back.example/api/osso/login/failed',
    homeRealmUrl: 'https://back.example/api/osso/homerealm',
    federatedLoginUrl: 'https://back.example/api/osso/login/federated',
    rpid: 'urn:node:tallivocare',
  },
  mfa: { defaultLockoutFlow: true, mfaUserUnverifiedLandingUrl: 'mfa/contact-method', mfaSupportEmail: 'codes@ostrel.example' },
} satisfies ProvidedAuthConfig;

/** The sign-in library over the real store, a back end that the test plays, and an in-app browser without pages. */
export function signInLibrary(change: ProvidedAuthConfig = {}, providers: Provider[] = []) {
  localStorage.clear();
  globalThis.encode_deviceprint = () => 'print';
  const browser = new FakeInAppBrowser();
  TestBed.configureTestingModule({
    imports: [StoreModule.forRoot({}), EffectsModule.forRoot([]), AuthModule.forRoot(mergeAuthConfig(TEST_CONFIG, change))],
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      provideHttpClientTesting(),
      provideRouter([{ path: '**', component: Page }]),
      { provide: InAppBrowser, useValue: browser },
      ...providers,
    ],
  });
  const actions: { type: string; payload?: unknown }[] = [];
  TestBed.inject(Actions).subscribe(action => actions.push(action));
  const http = TestBed.inject(HttpTestingController);

  return {
    browser,
    http,
    store: TestBed.inject(Store),
    /** All actions so far. */
    actions,
    /** The types of the actions since the last call. */
    newTypes: () => actions.splice(0).map(({ type }) => type),
    /** Answers the one request under way to a path of the back end. */
    answer(path: string, body: object | null, options: { status?: number; headers?: Record<string, string> } = {}) {
      const request = http.expectOne(({ url }) => url.endsWith(path));
      request.flush(body, { statusText: 'answered', ...options });
      return request.request;
    },
  };
}

/** A session token with the given claims. */
export function jwt(claims: object = {}): string {
  return `header.${btoa(JSON.stringify(claims)).replaceAll('+', '-').replaceAll('/', '_')}.signature`;
}
