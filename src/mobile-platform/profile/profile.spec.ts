/*
 * Drives the profile facade against a fake HTTP back end. Each test calls `start`, triggers
 * requests through the facade, answers them by hand with `next(...).flush(...)` and then checks
 * the state, the errors or the returned promises. The order of calls and answers is part of what
 * is tested.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { OnboardingStatus } from './profile.model';
import { PlatformTestingModule } from '~/testing/platform';
import { DimensionService, UserDimensionsModule } from '../dimensions';
import { SessionActions } from '../session/session';
import { PersonProfileFacadeService, type PersonProfile } from './index';

const ann = { variation: 'US:ACME', status: 'onboarding', metadata: { firstName: 'Ann', lastName: 'Lee' } };

function start() {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, UserDimensionsModule] });
  const profile = TestBed.inject(PersonProfileFacadeService);
  const http = TestBed.inject(HttpTestingController);
  let current: PersonProfile | undefined;
  profile.current$.subscribe(value => (current = value));
  // `match` takes what it finds out of the open requests, so the next call gives a newer one. It
  // takes out all matches but returns the first alone, so two open requests of one method must be
  // fetched one by one, as they appear.
  const next = (method: string) => http.match(request => request.method === method)[0];
  return { profile, http, next, current: () => current };
}

it('follows the answers to loads and changes', () => {
  const { profile, next, current } = start();
  // No profile is held yet, so the successful answer must not create one that has nothing but a
  // status.
  profile.updateStatus(OnboardingStatus.Onboarded);
  next('PATCH').flush({});
  expect(current()).toBeUndefined();

  profile.loadCurrent();
  const overtaken = next('GET');
  profile.loadCurrent();
  next('GET').flush(ann);
  expect(overtaken.cancelled).toBe(true);

  profile.updateStatus(OnboardingStatus.Onboarded);
  next('PATCH').flush({});
  profile.patchCurrentMetadata({ firstName: 'Anna' });
  profile.patchCurrentMetadata({ zip: '10001' });
  // Only the first patch is open here, since the second waits in the queue until this one is
  // answered.
  const first = next('PATCH');
  expect(first.request.body).toEqual({ metadata: { firstName: 'Anna' } });
  first.flush({ firstName: 'Anna' });
  const second = next('PATCH');
  expect(second.request.body).toEqual({ metadata: { zip: '10001' } });
  second.flush({ firstName: 'Anna', zip: '10001' });
  // The answer replaces the metadata as a whole: `lastName` was 'Lee' after the load and is gone,
  // because the answers to the patches didn't contain it.
  expect(current()).toEqual({ variation: 'US:ACME', status: 'onboarded', metadata: { firstName: 'Anna', zip: '10001' } });
});

it('tells the outcome of each change to the one who made it', async () => {
  const { profile, next, current } = start();
  profile.loadCurrent();
  next('GET').flush(ann);
  // Four patches of the same kind are queued at once, and each promise must settle with the answer
  // to its own patch: a success, a status 500, and two answers without metadata, which count as
  // failures.
  const outcomes = ['10001', '10002', '10003', '10004'].map(zip => profile.patchCurrentMetadata({ zip }));
  next('PATCH').flush({ zip: '10001' });
  next('PATCH').flush('', { status: 500, statusText: 'broken' });
  next('PATCH').flush(null);
  next('PATCH').flush({});
  const empty = new TypeError('The answer holds no metadata.');
  expect(await Promise.all(outcomes)).toEqual([undefined, expect.objectContaining({ status: 500 }), empty, empty]);
  // Only the first answer changed the metadata; the three failures left '10001' in place.
  expect(current()?.metadata).toEqual({ zip: '10001' });
});

it('takes an answer that is no profile for a failed load', () => {
  const { profile, next, current } = start();
  const errors: unknown[] = [];
  profile.errors$.subscribe(error => errors.push(error));
  for (const body of [null, { unexpected: [] }]) {
    profile.loadCurrent();
    next('GET').flush(body);
  }
  expect(errors.length).toBe(2);
  expect(current()).toBeUndefined();
});

it('forgets the member who signs out, whatever still arrives for them', () => {
  const { profile, next, current } = start();
  profile.loadCurrent();
  next('GET').flush(ann);
  profile.loadCurrent();
  const late = next('GET');
  // The sign-out drops the held profile and cancels the open GET. The load after it shows that the
  // effects listen again for the next session.
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  expect([current(), late.cancelled]).toEqual([undefined, true]);

  profile.loadCurrent();
  next('GET').flush({ ...ann, variation: 'DE:SSO' });
  expect(current()?.variation).toBe('DE:SSO');
});

it('derives country and company from the profile and the dimensions', () => {
  const { profile, next } = start();
  const dimensions = TestBed.inject(DimensionService);
  const seen: unknown[] = [];
  dimensions.userDimensions$.subscribe(value => seen.push(value));
  profile.loadCurrent();
  next('GET').flush(ann);
  // The variation 'US:ACME' is split at the colon into the country 'US' and the company 'ACME'.
  expect(seen).toEqual([[''], ['US', 'ACME']]);

  const code = vi.fn();
  dimensions.getCustomDataByUID$('company', 'company-code').subscribe(code);
  const company = vi.fn();
  dimensions.getByHierarchyId$('company').subscribe(company);
  const acme = { name: 'Acme', customData: [{ uid: 'company-code', data: { companyCode: 'ACME' } }] };
  // This single answer has to serve both subscriptions above.
  next('GET').flush({ company: acme });
  expect(company).toHaveBeenLastCalledWith(acme);
  // The first call comes before the answer and has no data yet; the second has the data of the
  // entry whose `uid` was asked for.
  expect(code.mock.calls).toEqual([[undefined], [{ companyCode: 'ACME' }]]);
});
