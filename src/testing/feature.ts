import { Location } from '@angular/common';
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, type Params } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { I18nFacadeService, LoaderService, PersonProfileStoreModule, ToastService } from '~/mobile-platform';
import { of } from 'rxjs';
import { draw, type Mounted } from './index';
import { PlatformTestingModule } from './platform';

export interface TriedFeature {
  /** The requests with this HTTP method that are not answered yet. */
  take(method: string): TestRequest[];
  /** What the member has seen since the last call, in order: toasts, the loader, steps back. */
  noticed(): string[];
}

/** Sets up a feature's store over the real platform; texts read "group: key". */
export function tryFeature(storeModule: Type<unknown>): TriedFeature {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, storeModule] });
  const http = TestBed.inject(HttpTestingController);
  const i18n = TestBed.inject(I18nFacadeService);
  vi.spyOn(i18n, 'get').mockImplementation((feature, key) => `${feature}: ${key}`);
  i18n.isReady$.next(true);
  const seen: string[] = [];
  const toasts = TestBed.inject(ToastService);
  const loader = TestBed.inject(LoaderService);
  vi.spyOn(toasts, 'success').mockImplementation(async text => void seen.push(`good ${text}`));
  vi.spyOn(toasts, 'warning').mockImplementation(async text => void seen.push(`note ${text}`));
  vi.spyOn(toasts, 'error').mockImplementation(async text => void seen.push(`bad ${text}`));
  vi.spyOn(loader, 'show').mockImplementation(() => void seen.push('wait'));
  vi.spyOn(loader, 'hide').mockImplementation(async () => void seen.push('go on'));
  vi.spyOn(TestBed.inject(Location), 'historyGo').mockImplementation(by => void seen.push(`step ${by}`));
  return {
    take: method => http.match(request => request.method === method && request.url.includes('/proxy/')),
    noticed: () => seen.splice(0),
  };
}

/** Draws a page of a feature as a route with these parameters shows it. */
export function tryPage<T>(
  module: Type<unknown>,
  page: Type<T>,
  params: Params = {},
  queryParams: Params = {},
): TriedFeature & Mounted<T> {
  const route = { snapshot: { params, queryParams }, params: of(params) };
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, PersonProfileStoreModule],
    providers: [provideIonicAngular({ animated: false }), { provide: ActivatedRoute, useValue: route }],
  });
  return { ...tryFeature(module), ...draw(page) };
}
