import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { tryFeature } from '~/testing/feature';
import { MAINTENANCE_ERROR } from '~/util';
import { throwError, type Observable } from 'rxjs';
import { ClinicFacadeService, ClinicsFacadeService, ClinicsStoreModule, ClinicStoreModule, type Clinic } from './index';

const clinic = (id: string): Clinic => ({
  id,
  clinicName: `Clinic ${id}`,
  address: '',
  phone: '',
  geolocation: { lat: 51.5, lng: -0.12 },
  provider: { extSourceId: '10', title: 'Health' },
});

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe.each([
  {
    what: 'the list',
    module: ClinicsStoreModule,
    load: () => TestBed.inject(ClinicsFacadeService).loadClinics(),
    held$: (): Observable<unknown> => TestBed.inject(ClinicsFacadeService).clinics$,
    address: 'clinics',
    before: [],
    answer: [clinic('1')],
    told: 'bad clinics: failed-load-clinic',
  },
  {
    what: 'one clinic',
    module: ClinicStoreModule,
    load: () => TestBed.inject(ClinicFacadeService).loadClinic('a&b'),
    held$: (): Observable<unknown> => TestBed.inject(ClinicFacadeService).clinic$,
    address: 'clinic?id=a%26b',
    before: undefined,
    answer: clinic('a&b'),
    told: 'bad clinic: failed-load-clinics',
  },
])('loading $what', ({ module, load, held$, address, before, answer, told }) => {
  it('asks once for calls of one turn, and keeps what is held when a later answer fails', () => {
    const { take, noticed } = tryFeature(module);
    const held: unknown[] = [];
    held$().subscribe(value => held.push(value));
    load();
    load();
    vi.advanceTimersByTime(99);
    expect(take('GET')).toEqual([]);
    vi.advanceTimersByTime(2);
    const requests = take('GET');
    expect(requests.map(({ request }) => request.urlWithParams.split('/plugin/clinics/')[1])).toEqual([address]);
    requests[0].flush(answer);
    expect(noticed()).toEqual(['wait', 'go on']);

    load();
    vi.advanceTimersByTime(101);
    take('GET')[0].flush('', { status: 500, statusText: 'broken' });
    expect(noticed()).toEqual(['wait', 'go on', told]);
    expect(held).toEqual([before, answer]);
  });

  it('tells of an outage, too', () => {
    const outage = { intercept: () => throwError(() => MAINTENANCE_ERROR) };
    TestBed.configureTestingModule({ providers: [{ provide: HTTP_INTERCEPTORS, useValue: outage, multi: true }] });
    const { noticed } = tryFeature(module);
    load();
    vi.advanceTimersByTime(101);
    expect(noticed()).toEqual(['wait', 'go on', told]);
  });
});

it('forgets a clinic whose page is left', () => {
  const { take } = tryFeature(ClinicStoreModule);
  const facade = TestBed.inject(ClinicFacadeService);
  const seen: unknown[] = [];
  facade.clinic$.subscribe(held => seen.push(held?.id));
  facade.loadClinic('a');
  vi.advanceTimersByTime(101);
  take('GET')[0].flush(clinic('a'));
  facade.resetClinicData('b');
  facade.resetClinicData('a');
  expect(seen).toEqual([undefined, 'a', undefined]);
});

it.each([
  ['no list', ClinicsStoreModule, () => TestBed.inject(ClinicsFacadeService).loadClinics(), { message: 'later' }],
  ['no place', ClinicStoreModule, () => TestBed.inject(ClinicFacadeService).loadClinic('a'), {}],
])('tells of an answer with %s', (_, module, load, answer) => {
  const { take, noticed } = tryFeature(module);
  load();
  vi.advanceTimersByTime(101);
  take('GET')[0].flush(answer);
  expect(noticed()).toContainEqual(expect.stringMatching(/^bad/));
});
