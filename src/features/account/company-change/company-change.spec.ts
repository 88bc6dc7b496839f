import { Location } from '@angular/common';
import { HTTP_INTERCEPTORS, type HttpInterceptor } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { DocumentStoreModule } from '~/data/documents';
import { MaintenanceService, PersonProfileFacadeService, UserDimensionsModule } from '~/mobile-platform';
import { tryPage } from '~/testing/feature';
import { userOf } from '~/testing/user';
import { MAINTENANCE_ERROR } from '~/util';
import { catchError, of, throwError } from 'rxjs';
import { CompanyChangeComponent } from './company-change.component';
import { CompanyChangeModule } from './company-change.module';

const outages: HttpInterceptor = {
  intercept: (request, next) =>
    next
      .handle(request)
      .pipe(catchError(error => throwError(() => (error.status === 503 ? (MAINTENANCE_ERROR as unknown) : error)))),
};

function start() {
  const profile = { email: ' ann@acme.example ', metadata: {} };
  TestBed.configureTestingModule({
    imports: [UserDimensionsModule, DocumentStoreModule],
    providers: [
      { provide: PersonProfileFacadeService, useValue: { current$: of(profile), loadCurrent: vi.fn() } },
      { provide: HTTP_INTERCEPTORS, useValue: outages, multi: true },
    ],
  });
  const page = tryPage(CompanyChangeModule, CompanyChangeComponent);
  const http = TestBed.inject(HttpTestingController);
  return {
    ...page,
    ...userOf(page),
    back: vi.spyOn(TestBed.inject(NavController), 'back').mockImplementation(() => undefined),
    /** Answers the one request to a path, once it is there. */
    async answer(path: string, body: unknown) {
      const request = await vi.waitUntil(() => http.match(({ url }) => url.endsWith(path))[0]);
      if (typeof body === 'number') request.flush('', { status: body, statusText: 'refused' });
      else request.flush(body as object);
      return request.request;
    },
  };
}

const [lookup, domain, blacklist, change] = ['secret/variation', 'is-allowed-domain', 'is-in-blacklist', 'company/change'];
const unknown = 'bad company-change: invalid-code';
const foreign = 'bad company-change: invalid-company-domain';

it.each([
  { step: lookup, says: 400, told: [unknown] },
  { step: lookup, says: 503, told: [] },
  { step: domain, says: false, told: [foreign] },
  { step: domain, says: 500, told: [foreign] },
  { step: domain, says: 503, told: [] },
  { step: blacklist, says: 500, told: ['bad blacklist: something-went-wrong'] },
  { step: blacklist, says: 503, told: [] },
  { step: change, says: { success: false }, told: [unknown] },
  { step: change, says: 500, told: [unknown] },
])('stays on the page, ready for another try, when $step says $says', async ({ step, says, told }) => {
  const { answer, back, field, noticed, press, take, type } = start();
  const good = { [lookup]: { variation: 'US:NEW' }, [domain]: true, [blacklist]: false };
  type('company-change: company-code', ' NEW ');
  press('company-change: verify');
  for (const [path, body] of Object.entries(good)) {
    if (path === step) break;
    await answer(path, body);
  }
  await answer(step, says);
  const heard: string[] = [];
  await vi.waitFor(() => {
    heard.push(...noticed());
    expect(heard).toEqual([...told, 'go on']);
  });
  expect(take('POST')).toEqual([]);
  expect(back).not.toHaveBeenCalled();
  expect(field('company-change: company-code').value).toBe(' NEW ');
  press('company-change: verify');
  await answer(lookup, 400);
});

it('changes once however often the button is tapped, loads anew what the company decides, and steps back', async () => {
  const { answer, back, noticed, press, type } = start();
  type('company-change: company-code', ' NEW ');
  for (let taps = 0; taps < 3; taps++) press('company-change: verify');
  const { headers } = await answer(lookup, { variation: 'US:NEW' });
  expect(headers.get('x-kvr-secret')).toBe('{"company":{"code":"NEW"}}');
  await answer(domain, true);
  expect((await answer(blacklist, false)).headers.get('x-kvr-variation')).toBe('US:NEW');
  expect((await answer(change, { success: true })).body).toEqual({ companyCode: 'NEW' });
  await vi.waitFor(() => expect(back).toHaveBeenCalledOnce());
  expect(noticed()).toEqual(['good company-change: code-changed', 'go on']);
  expect(TestBed.inject(PersonProfileFacadeService).loadCurrent).toHaveBeenCalledOnce();
  for (const path of ['views/dimensions', 'documents/items']) await answer(path, []);
});

it('finds out after an outage whether the member has moved: all answers may have been lost', async () => {
  const { answer, noticed, press, type } = start();
  const maintenance = TestBed.inject(MaintenanceService);
  type('company-change: company-code', 'NEW');
  press('company-change: verify');
  await answer(lookup, { variation: 'US:NEW' });
  await answer(domain, true);
  await answer(blacklist, false);
  maintenance.isMaintenance$.next(true);
  await answer(change, 503);
  await vi.waitFor(() => expect(noticed()).toEqual(['go on']));
  maintenance.hideMaintenanceWindow();
  expect(noticed()).toEqual(['bad : something-went-wrong']);
  expect(TestBed.inject(PersonProfileFacadeService).loadCurrent).toHaveBeenCalledOnce();
  for (const path of ['views/dimensions', 'documents/items']) await answer(path, []);
});

it.each([true, false])('neither changes nor leads anywhere once the member has left; blacklisted: %s', async isBlacklisted => {
  const { answer, noticed, press, take, type } = start();
  const lead = vi.spyOn(TestBed.inject(NavController), 'navigateForward');
  type('company-change: company-code', 'NEW');
  press('company-change: verify');
  await answer(lookup, { variation: 'US:NEW' });
  vi.spyOn(TestBed.inject(Location), 'getState').mockReturnValue({ navigationId: 9 });
  await answer(domain, true);
  await answer(blacklist, isBlacklisted);
  await vi.waitFor(() => expect(noticed()).toEqual(['go on']));
  expect(take('POST')).toEqual([]);
  expect(lead).not.toHaveBeenCalled();
});
