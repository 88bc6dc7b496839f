import { HTTP_INTERCEPTORS, HttpClient, HttpContext, HttpEventType } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { IN_BACKGROUND } from '~/util';
import { firstValueFrom } from 'rxjs';
import { ApiService } from '../api';
import { PluginsFacadeService, PluginsStoreModule } from '../plugins';
import { MaintenanceInterceptor, MaintenanceService } from './index';

function start(imports: Type<unknown>[] = []) {
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, ...imports],
    providers: [{ provide: HTTP_INTERCEPTORS, useClass: MaintenanceInterceptor, multi: true }],
  });
  const http = TestBed.inject(HttpTestingController);
  const answer = (status: number) => {
    const request = http.expectOne(() => true);
    if (status === 0) request.error(new ProgressEvent('error'));
    else request.flush({ status }, { status, statusText: `${status}` });
    vi.advanceTimersByTime(2000);
  };
  return { http, answer, maintenance: TestBed.inject(MaintenanceService) };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  { answers: [503, 503, 0, 408, 200], outcome: { status: 200 }, overlay: false },
  { answers: [502, 504, 502, 503, 0], outcome: 'maintenance', overlay: true },
  { answers: [500], outcome: expect.objectContaining({ status: 500 }), overlay: false },
  { answers: [503, 404], outcome: expect.objectContaining({ status: 404 }), overlay: false },
])('after $answers', ({ answers, outcome, overlay }) => {
  const { http, answer, maintenance } = start();
  const seen = vi.fn();
  TestBed.inject(HttpClient).get('/a').subscribe({ next: seen, error: seen });
  answers.forEach(answer);
  http.expectNone(() => true);
  expect(seen).toHaveBeenCalledExactlyOnceWith(outcome);
  expect(maintenance.isMaintenance$.value).toBe(overlay);
});

it.each([
  { answers: [0], outcome: 'unanswered' },
  { answers: [0, 200], isOnline: false, outcome: { status: 200 } },
  { answers: [408], outcome: 'unanswered' },
  { answers: [503, 504], outcome: 'unanswered' },
  { answers: [503, 200], outcome: { status: 200 } },
  { answers: [503, 503, 503, 503, 503], outcome: 'maintenance' },
])('sends a new record again only if it surely was not made: $answers', ({ answers, isOnline = true, outcome }) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  const { http, answer, maintenance } = start();
  const seen = vi.fn();
  TestBed.inject(ApiService).create('a', {}).subscribe({ next: seen, error: seen });
  answers.forEach(answer);
  http.expectNone(() => true);
  expect(seen).toHaveBeenCalledExactlyOnceWith(outcome);
  expect(maintenance.isMaintenance$.value).toBe(outcome === 'maintenance');
});

it('tells of no outage that only a request in the background has met', () => {
  const { answer, maintenance } = start();
  const seen = vi.fn();
  const context = new HttpContext().set(IN_BACKGROUND, true);
  TestBed.inject(HttpClient).get('/a', { context }).subscribe({ error: seen });
  [503, 503, 503, 503, 503].forEach(answer);
  expect(seen).toHaveBeenCalledExactlyOnceWith('maintenance');
  expect(maintenance.isMaintenance$.value).toBe(false);
});

it('waits for as long as something moves, but not for ever', () => {
  const { http, answer } = start();
  const seen = vi.fn();
  TestBed.inject(HttpClient).post('/photo', {}).subscribe({ error: seen });
  answer(503);
  const upload = http.expectOne('/photo');
  for (let part = 1; part <= 3; part++) {
    vi.advanceTimersByTime(20_000);
    upload.event({ type: HttpEventType.UploadProgress, loaded: part });
  }
  expect(seen).not.toHaveBeenCalled();
  vi.advanceTimersByTime(40_000);
  expect(seen).toHaveBeenCalledExactlyOnceWith('maintenance');
  expect(upload.cancelled).toBe(true);
});

it('makes up for the start-up loads that an outage prevented', async () => {
  const { http, answer, maintenance } = start([PluginsStoreModule]);
  [503, 503, 503, 503, 503].forEach(answer);
  http.expectNone(() => true);

  maintenance.hideMaintenanceWindow();
  http.expectOne('http://back.end/api/views/plugins/status').flush({ faq: true });
  expect(await firstValueFrom(TestBed.inject(PluginsFacadeService).status$)).toEqual({ faq: true });
});
