import { Location } from '@angular/common';
import { HTTP_INTERCEPTORS } from '@angular/common/http';
import type { TestRequest } from '@angular/common/http/testing';
import { DestroyRef, inject, Injectable, NgModule } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { createEffect, EffectsModule } from '@ngrx/effects';
import { createActionGroup, emptyProps, props, Store } from '@ngrx/store';
import { tryFeature } from '~/testing/feature';
import { MAINTENANCE_ERROR } from '~/util';
import { ApiService } from '../api';
import { MaintenanceInterceptor, MaintenanceService } from '../maintenance';
import { SessionActions } from '../session';
import { ChangesService, FeatureEffects, OpenPagesService, RecordFormActions } from './index';

const Crew = createActionGroup({
  source: 'Crew',
  events: {
    load: emptyProps(),
    loadOne: emptyProps(),
    loaded: emptyProps(),
    add: props<{ name: string }>(),
    added: emptyProps(),
    failed: emptyProps(),
  },
});

@Injectable()
class CrewEffects extends FeatureEffects {
  protected readonly feature = 'crew';
  private readonly api = inject(ApiService);

  readonly load$ = createEffect(() =>
    this.load(Crew.load, {
      request: () => this.api.getList('proxy/crew'),
      success: Crew.loaded,
      failed: Crew.failed,
      toast: 'load-failed',
    }),
  );
  readonly loadOne$ = createEffect(() =>
    this.load(Crew.loadOne, {
      request: () => this.api.getRecord('proxy/crew/ann'),
      success: Crew.loaded,
      failed: Crew.failed,
      toast: 'load-failed',
      backOnFailure: true,
    }),
  );
  readonly add$ = createEffect(() =>
    this.create(Crew.add, {
      request: ({ name }) => this.api.create('proxy/crew', { name }),
      success: Crew.added,
      failed: Crew.failed,
      toast: 'add-failed',
      done: 'added',
      back: 1,
      list: () => this.api.getList<{ _id: string; name: string }>('proxy/crew'),
      isSent: (record, { name }) => record.name === name,
      change: (_id, { name }) => this.api.patch('proxy/crew', { _id, name }),
    }),
  );
}

@NgModule({ imports: [EffectsModule.forFeature([CrewEffects])] })
class CrewModule {}

function start() {
  TestBed.configureTestingModule({
    providers: [{ provide: HTTP_INTERCEPTORS, useClass: MaintenanceInterceptor, multi: true }],
  });
  const feature = tryFeature(CrewModule);
  const store = TestBed.inject(Store);
  const next = (method: string): TestRequest[] => (vi.advanceTimersByTime(2001), feature.take(method));
  return {
    ...feature,
    next,
    maintenance: TestBed.inject(MaintenanceService),
    load: () => (store.dispatch(Crew.load()), next('GET')),
    add: (name = 'Ann') => (store.dispatch(Crew.add({ name })), next('POST')),
    /** Opens another page, or the same one once more. */
    visit: () => vi.spyOn(TestBed.inject(Location), 'getState').mockReturnValue({ navigationId: 2 }),
    leave: () => vi.spyOn(TestBed.inject(Location), 'path').mockReturnValue('/elsewhere'),
  };
}
const cut = (requests: TestRequest[]) => requests.forEach(request => request.error(new ProgressEvent('error')));

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('after a lost answer', () => {
  const [older, made] = [
    { _id: 'older', name: 'Ann' },
    { _id: 'made', name: 'Ann' },
  ];

  /** Opens the form beside an older Ann. */
  function open() {
    const crew = start();
    TestBed.inject(Store).dispatch(RecordFormActions.openedForNew({ feature: 'crew' }));
    crew.next('GET')[0].flush([older]);
    return crew;
  }

  /** Adds another Ann, and the answer is lost. */
  function lose() {
    const crew = open();
    cut(crew.add());
    crew.noticed();
    return crew;
  }

  it('takes the new record of that name for saved', () => {
    const { next, noticed } = lose();
    next('GET')[0].flush([older, made]);
    const [change] = next('PATCH');
    expect(change.request.body).toEqual(made);
    change.flush(made);
    expect(noticed()).toEqual(['good crew: added', 'go on', 'step -1']);
    expect(next('POST')).toEqual([]);
  });

  it.each([
    { then: 'sends the record again', list: [older], sent: ['POST'] },
    { then: 'changes the one that was made late', list: [older, made], sent: ['PATCH'] },
  ])('stays on the form if there is none; the next try looks again and $then', ({ list, sent }) => {
    const { add, next, noticed } = lose();
    next('GET')[0].flush([older]);
    expect(noticed()).toEqual(['go on', 'bad crew: add-failed']);
    // The member has changed the name by now.
    expect(add('Anna')).toEqual([]);
    next('GET')[0].flush(list);
    expect([...next('POST'), ...next('PATCH')].map(({ request }) => request.method)).toEqual(sent);
  });

  it('says that it does not know when the list cannot be loaded', () => {
    const { next, noticed } = lose();
    next('GET')[0].flush('', { status: 500, statusText: 'broken' });
    expect(noticed()).toEqual(['go on', 'note : maybe-saved']);
  });

  it('waits for the end of an outage', () => {
    const { maintenance, next, noticed } = lose();
    for (let send = 1; send <= 5; send++) cut(next('GET'));
    expect(maintenance.isMaintenance$.value).toBe(true);
    // No loader covers the button for a new connection.
    expect(noticed()).toEqual(['go on']);
    maintenance.hideMaintenanceWindow();
    next('GET')[0].flush([older]);
    expect(noticed()).toEqual(['wait', 'go on', 'bad crew: add-failed']);
  });

  it('never takes what another form has made for its own', () => {
    const { add, next, visit } = open();
    const late = add('Ann');
    visit();
    TestBed.inject(Store).dispatch(RecordFormActions.openedForNew({ feature: 'crew' }));
    next('GET')[0].flush([older]);
    expect(add('Ann')).toEqual([]);
    cut(late);
    next('GET')[0].flush([older, made]);
    next('PATCH')[0].flush(made);
    cut(next('POST'));
    next('GET')[0].flush([older, made, { _id: 'second', name: 'Ann' }]);
    expect(next('PATCH')[0].request.body).toEqual({ _id: 'second', name: 'Ann' });
  });

  it('does not know which one is its own when another form has made one whose id was not told', () => {
    const { add, next, noticed, visit } = open();
    const [late] = add('Ann');
    visit();
    TestBed.inject(Store).dispatch(RecordFormActions.openedForNew({ feature: 'crew' }));
    next('GET')[0].flush([older]);
    add('Ann');
    late.flush(null);
    noticed();
    cut(next('POST'));
    expect([...next('GET'), ...next('PATCH')]).toEqual([]);
    expect(noticed()).toEqual(['go on', 'note : maybe-saved']);
  });

  it('looks as well when the answer cannot be read', () => {
    const { add, next, noticed } = open();
    add()[0].error(new ProgressEvent('parse'), { status: 200, statusText: 'OK' });
    noticed();
    next('GET')[0].flush([older, made]);
    next('PATCH')[0].flush(made);
    expect(noticed()).toEqual(['good crew: added', 'go on', 'step -1']);
  });

  it('looks as well when an outage has turned every send away', () => {
    const { add, maintenance, next, noticed } = open();
    const turnAway = ([request]: TestRequest[]) => request.flush('', { status: 503, statusText: 'down' });
    turnAway(add());
    for (let send = 2; send <= 5; send++) turnAway(next('POST'));
    expect(next('GET')).toEqual([]);
    noticed();
    maintenance.hideMaintenanceWindow();
    next('GET')[0].flush([older]);
    expect(noticed()).toEqual(['wait', 'go on', 'bad crew: add-failed']);
  });
});

it.each([
  { page: 'the same page', isLeft: false, again: 1 },
  { page: 'another page', isLeft: true, again: 0 },
])('after an outage asks $again times for what $page shows', ({ isLeft, again }) => {
  const { leave, load, maintenance, next } = start();
  cut(load());
  for (let send = 2; send <= 5; send++) cut(next('GET'));
  expect(next('GET')).toEqual([]);
  if (isLeft) leave();
  maintenance.hideMaintenanceWindow();
  expect(next('GET')).toHaveLength(again);
});

it.each([
  { who: 'is still there', signsOut: false, tells: ['bad crew: add-failed'] },
  { who: 'has signed out', signsOut: true, tells: [] },
])('after an outage tells of a change that was lost in it: $tells to a member who $who', ({ signsOut, tells }) => {
  const { add, maintenance, next, noticed } = start();
  for (let [request] = add(); request; [request] = next('POST')) request.flush('', { status: 503, statusText: 'down' });
  if (signsOut) TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  noticed();
  maintenance.hideMaintenanceWindow();
  expect(noticed()).toEqual(tells);
});

it('leaves the button for a new connection free while it loads in an outage', () => {
  const { load, maintenance, noticed } = start();
  maintenance.handleError(MAINTENANCE_ERROR);
  expect(load()).toHaveLength(1);
  expect(noticed()).toEqual([]);
});

it('loads a list again that a change has overtaken, once the change is answered', () => {
  const { add, load, next } = start();
  const [change] = add();
  load()[0].flush([]);
  expect(next('GET')).toEqual([]);
  change.flush({});
  next('GET')[0].flush([]);
  expect(next('GET')).toEqual([]);

  add()[0].flush({});
  expect(next('GET')).toEqual([]);
});

it.each([
  { isLeft: false, tells: ['wait', 'go on', 'bad crew: load-failed', 'step -1'] },
  { isLeft: true, tells: [] },
])('asks for a page’s record, and after a failure $tells if the page was left at once: $isLeft', ({ isLeft, tells }) => {
  const { leave, next, noticed } = start();
  TestBed.inject(Store).dispatch(Crew.loadOne());
  if (isLeft) leave();
  next('GET')[0].flush('', { status: 500, statusText: 'broken' });
  expect(noticed()).toEqual(tells);
});

it('counts changes as under way until the last in the queue is answered, also by a refusal', () => {
  const { add, next } = start();
  const settled = vi.fn();
  const [first] = add('Ann');
  add('Bob');
  TestBed.inject(ChangesService).settled$('crew').subscribe(settled);
  first.flush({});
  const [second] = next('POST');
  expect(settled).not.toHaveBeenCalled();
  second.flush('', { status: 500, statusText: 'broken' });
  vi.advanceTimersByTime(0);
  expect(settled).toHaveBeenCalledOnce();
});

it('takes what a form holds for stored after a success only', () => {
  const { add } = start();
  const form = new FormControl('Ann');
  form.markAsDirty();
  TestBed.inject(OpenPagesService).open(TestBed.inject(DestroyRef), form);
  add()[0].flush('', { status: 500, statusText: 'broken' });
  expect(form.dirty).toBe(true);
  add()[0].flush({});
  expect(form.dirty).toBe(false);
});

it.each([{}, null, [null], 'text'])('takes %j for no list', answer => {
  const { load, noticed } = start();
  load()[0].flush(answer);
  expect(noticed()).toEqual(['wait', 'go on', 'bad crew: load-failed']);
});
