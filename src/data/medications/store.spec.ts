import { Location } from '@angular/common';
import type { TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { chosen, type Choices } from '~/mobile-platform';
import { tryFeature } from '~/testing/feature';
import type { Observable } from 'rxjs';
import type { GroupedDoses } from './grouped-doses';
import { DosageUnit, FrequencyUnit, MedicationEventStatus, type Medication, type MedicationEvent } from './medication';
import { MedicationFacade } from './medication.facade';
import { MedicationsFacade } from './medications.facade';
import { MedicationStoreModule, MedicationsStoreModule } from './store.modules';

const dose = (eventId: string, ...local: [number, number, number, number, number]): MedicationEvent => ({
  _id: 'aspirin',
  eventId,
  name: 'Aspirin',
  dosage: 1,
  dosageUnits: DosageUnit.PILLS,
  time: new Date(...local).toISOString(),
  status: null,
});

const aspirin: Medication = {
  _id: 'aspirin',
  name: 'Aspirin',
  dosage: 1,
  dosageUnits: DosageUnit.PILLS,
  active: true,
  archived: false,
  reminders: {
    active: true,
    startDate: '',
    activeUntil: '',
    duration: { value: 0, units: 'D' },
    frequency: { value: 1, units: FrequencyUnit.TAKE_AS_NEEDED },
    occurrences: [],
  },
};

const path = ({ request }: TestRequest): string => request.urlWithParams.split('/proxy/')[1];
const fail = (request: TestRequest): void => request.flush('', { status: 500, statusText: 'broken' });

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('the lists', () => {
  function start() {
    const feature = tryFeature(MedicationsStoreModule);
    const facade = TestBed.inject(MedicationsFacade);
    return { ...feature, facade, ask: () => (vi.advanceTimersByTime(101), feature.take('GET')) };
  }

  it.each<{ list: string; load(facade: MedicationsFacade): void; asks: string; tells: string }>([
    {
      list: 'today',
      load: facade => facade.loadTodays(''),
      asks: 'medications?familyMemberId=',
      tells: 'failed-load-medications',
    },
    {
      list: 'the past',
      load: facade => facade.loadPast('tom'),
      asks: 'medications?date=7&withFilters=true&familyMemberId=tom',
      tells: 'failed-load-past-medications',
    },
    {
      list: 'a month',
      load: facade => facade.loadMonth('2024-02', 'tom'),
      asks: 'medications?date=2024-02&familyMemberId=tom',
      tells: 'failed-load-month-medications',
    },
    {
      list: 'everybody',
      load: facade => facade.loadManageList(),
      asks: 'medications/list/manage',
      tells: 'something-went-wrong',
    },
    {
      list: 'doses left',
      load: facade => facade.loadStatusByFamilyMembers(),
      asks: 'medications/status/by-family',
      tells: 'something-went-wrong',
    },
  ])('asks for $list, tells of a failure and can ask again', ({ load, asks, tells }) => {
    const { facade, ask, noticed } = start();
    for (let attempt = 1; attempt <= 2; attempt++) {
      load(facade);
      const requests = ask();
      expect(requests.map(path)).toEqual([asks]);
      fail(requests[0]);
      expect(noticed()).toEqual(['wait', 'go on', `bad medications: ${tells}`]);
    }
  });

  it('groups doses by local time or day, and past months by year', () => {
    const { facade, ask } = start();
    const seen: Record<string, GroupedDoses<unknown>> = {};
    facade.todaysMedications$.subscribe(doses => (seen['today'] = doses));
    facade.pastMedications$.subscribe(doses => (seen['past'] = doses));
    expect(seen['today']).toEqual({ isLoaded: false, medications: new Map(), filters: [] });

    const medications = [
      dose('late', 2024, 1, 4, 23, 30),
      dose('next', 2024, 1, 5, 8, 0),
      dose('early', 2024, 1, 4, 8, 0),
      dose('beside', 2024, 1, 4, 8, 0),
    ];
    facade.loadTodays('');
    facade.loadPast('');
    for (const request of ask()) request.flush({ medications, filters: ['2024-02', '2023-11', '2024-01'] });

    const groups = (list: string) =>
      [...seen[list].medications].map(([key, doses]) => [key, doses.map(({ eventId }) => eventId)]);
    expect(groups('today')).toEqual([
      ['08:00', ['early', 'beside', 'next']],
      ['23:30', ['late']],
    ]);
    expect(groups('past')).toEqual([
      ['2024-02-04', ['early', 'beside', 'late']],
      ['2024-02-05', ['next']],
    ]);
    expect([...(seen['past'].filters as Map<number, string[]>)]).toEqual([
      [2023, ['2023-11']],
      [2024, ['2024-01', '2024-02']],
    ]);
  });

  it('leaves out what is broken', () => {
    const { facade, ask } = start();
    const seen: Record<string, unknown> = {};
    facade.todaysMedications$.subscribe(({ medications }) => (seen['doses'] = [...medications.keys()]));
    facade.manageList$.subscribe(people => (seen['people'] = people));
    const whole = dose('whole', 2024, 1, 4, 8, 0);
    facade.loadTodays('');
    facade.loadManageList();
    for (const request of ask()) {
      const isManageList = path(request).includes('manage');
      request.flush(
        isManageList ? [{ _id: 'tom', medications: null }] : { medications: [{ ...whole, time: null }, null, whole] },
      );
    }
    expect(seen).toEqual({ doses: ['08:00'], people: [{ _id: 'tom', medications: [] }] });
  });

  it('keeps the doses of the person or month last asked for', () => {
    const { facade, ask } = start();
    let shown = '';
    facade.medicationsByDate$.subscribe(({ medications }) => (shown = [...medications.keys()].join()));
    facade.loadTodays('tom');
    facade.loadTodays('mia');
    facade.loadMonth('2024-01', '');
    facade.loadMonth('2024-02', '');
    const [january, ...others] = ask();
    expect([january.cancelled, ...others.map(path)]).toEqual([
      true,
      'medications?date=2024-02&familyMemberId=',
      'medications?familyMemberId=mia',
    ]);
    others[0].flush({ medications: [dose('a', 2024, 1, 4, 8, 0)], filters: [] });
    expect(shown).toBe('2024-02-04');
    facade.loadMonth('2024-02', '');
    expect(shown).toBe('2024-02-04');
  });

  it('drops the late doses of one person once another one is chosen, whichever list is asked for then', () => {
    const { facade, ask } = start();
    let shown = 0;
    facade.todaysMedications$.subscribe(({ medications }) => (shown = medications.size));
    facade.loadTodays('');
    const [late] = ask();
    facade.loadPast('mia');
    if (!late.cancelled) late.flush({ medications: [dose('a', 2024, 1, 4, 8, 0)], filters: [] });
    expect(shown).toBe(0);
  });

  it('keeps a dose taken that was ticked while its list was on its way, until a later answer tells otherwise', () => {
    const { facade, ask, take } = start();
    const untaken = dose('a', 2024, 1, 4, 8, 0);
    let marks: Choices<MedicationEventStatus | null> = [];
    let shown = untaken;
    facade.marks$.subscribe(newest => (marks = newest));
    facade.todaysMedications$.subscribe(({ medications }) => ([shown] = medications.get('08:00') ?? [untaken]));
    const isTaken = () => !!chosen(marks, 'a', shown.status);
    const list = (status: MedicationEventStatus | null) => ({ medications: [{ ...untaken, status }], filters: [] });
    const asked = (address: string) => ask().find(request => path(request) === address)!;

    facade.loadTodays('');
    const [early] = ask();
    facade.updateMedicationEventStatus(untaken, MedicationEventStatus.TAKEN);
    take('PATCH')[0].flush({});
    early.flush(list(null));
    expect(isTaken()).toBe(true);
    facade.loadMonth('2024-02', '');
    asked('medications?date=2024-02&familyMemberId=').flush(list(MedicationEventStatus.TAKEN));
    expect(isTaken()).toBe(true);
    // It was taken back on another device.
    facade.loadTodays('');
    asked('medications?familyMemberId=').flush(list(null));
    expect(isTaken()).toBe(false);
  });

  it('takes back a refused mark, though others that were set just before are stored', () => {
    const { facade, take } = start();
    let marks: Choices<MedicationEventStatus | null> = [];
    facade.marks$.subscribe(newest => (marks = newest));
    const tick = (id: string) => facade.updateMedicationEventStatus(dose(id, 2024, 1, 4, 8, 0), MedicationEventStatus.TAKEN);
    tick('a');
    take('PATCH')[0].flush({});
    tick('b');
    take('GET')[0].flush([]);
    tick('c');
    take('PATCH')[0].flush({});
    fail(take('PATCH')[0]);
    expect(['a', 'b', 'c'].map(id => chosen(marks, id, null))).toEqual(['TAKEN', 'TAKEN', null]);
  });

  it.each<{
    list: 'todaysMedications$' | 'pastMedications$' | 'medicationsByDate$';
    load(facade: MedicationsFacade, person: string): void;
  }>([
    { list: 'todaysMedications$', load: (facade, person) => facade.loadTodays(person) },
    { list: 'pastMedications$', load: (facade, person) => facade.loadPast(person) },
    { list: 'medicationsByDate$', load: (facade, person) => facade.loadMonth('2024-02', person) },
  ])('shows nobody’s $list under another name, even if that person’s can’t be loaded', ({ list, load }) => {
    const { facade, ask } = start();
    const doses$: Observable<GroupedDoses<unknown>> = facade[list];
    let shown = 0;
    doses$.subscribe(({ medications }) => (shown = medications.size));
    load(facade, '');
    ask()[0].flush({ medications: [dose('a', 2024, 1, 4, 8, 0)], filters: [] });
    expect(shown).toBe(1);
    load(facade, 'tom');
    fail(ask()[0]);
    expect(shown).toBe(0);
  });

  it('sends marks and switches in turn, and then asks how many doses are left, not for the doses', () => {
    const { facade, ask, take } = start();
    facade.updateMedicationEventStatus(dose('first', 2024, 1, 4, 8, 0), MedicationEventStatus.TAKEN);
    facade.updateMedicationEventStatus(dose('second', 2024, 1, 4, 8, 0), null);
    const sent = [];
    for (let [request] = take('PATCH'); request; [request] = take('PATCH')) {
      sent.push([path(request), request.request.body]);
      request.flush({});
    }
    expect(sent).toEqual([
      ['medication-event-status?id=first', { status: 'TAKEN' }],
      ['medication-event-status?id=second', { status: null }],
    ]);
    expect(
      ask()
        .filter(({ cancelled }) => !cancelled)
        .map(path),
    ).toEqual(['medications/status/by-family']);

    facade.updateMedicationStatus({ ...aspirin, active: false });
    const [request] = take('PATCH');
    expect([path(request), request.request.body]).toEqual(['medication-status?id=aspirin', { active: true }]);
    request.flush({});
    expect(ask().map(path)).toEqual(['medications/status/by-family']);
  });
});

describe('one medication', () => {
  function start() {
    const feature = tryFeature(MedicationStoreModule);
    const facade = TestBed.inject(MedicationFacade);
    const held: { aspirin?: Medication | null; other?: Medication | null } = {};
    facade.medicationWithId$('aspirin').subscribe(medication => (held.aspirin = medication));
    facade.medicationWithId$('other').subscribe(medication => (held.other = medication));
    return { ...feature, facade, held };
  }

  it.each([
    { write: 'create', method: 'POST', done: 'successfully-created', failed: 'failed-create' },
    { write: 'update', method: 'PATCH', done: 'successfully-updated', failed: 'failed-update' },
    { write: 'delete', method: 'DELETE', done: 'successfully-deleted', failed: 'failed-delete' },
  ] as const)('leaves the page after a $write, but not after a failure', ({ write, method, done, failed }) => {
    const { facade, held, take, noticed } = start();
    let mayTryAgain = false;
    facade.saveFailed$.subscribe(() => (mayTryAgain = true));
    const send = () => {
      if (write === 'delete') facade.delete('aspirin');
      else facade[write](aspirin);
      return take(method)[0];
    };
    fail(send());
    expect(noticed()).toEqual(['wait', 'go on', `bad medications: ${failed}`]);
    expect(mayTryAgain).toBe(true);

    const request = send();
    expect([path(request), request.request.body]).toEqual(
      write === 'delete' ? ['medication?id=aspirin', null] : ['medication', aspirin],
    );
    request.flush(write === 'delete' ? null : aspirin);
    expect(noticed()).toEqual(['wait', `good medications: ${done}`, 'go on', 'step -1']);
    expect(held).toEqual({ aspirin: write === 'delete' ? null : aspirin, other: null });
  });

  it('takes nobody back who has left the page before the answer, even if they have opened it again', () => {
    const { facade, take, noticed } = start();
    facade.update(aspirin);
    vi.spyOn(TestBed.inject(Location), 'getState').mockReturnValue({ navigationId: 9 });
    take('PATCH')[0].flush(aspirin);
    expect(noticed()).toEqual(['wait', 'good medications: successfully-updated', 'go on']);
  });

  it('is held until the page that showed it is left', () => {
    const { facade, held, take, noticed } = start();
    facade.load('aspirin');
    vi.advanceTimersByTime(101);
    take('GET')[0].flush(aspirin);
    expect(held).toEqual({ aspirin, other: null });
    facade.load('other');
    vi.advanceTimersByTime(101);
    fail(take('GET')[0]);
    expect(noticed().at(-1)).toBe('bad medications: failed-load-medication');
    expect(held).toEqual({ aspirin, other: null });
    facade.resetMedicationData('aspirin');
    expect(held.aspirin).toBeNull();
  });
});
