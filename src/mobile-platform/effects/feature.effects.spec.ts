import { Location } from '@angular/common';
import { HTTP_INTERCEPTORS } from '@angular/common/http';
import type { TestRequest } from '@angular/common/http/testing';
import { inject, Injectable, NgModule } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { createEffect, EffectsModule } from '@ngrx/effects';
import { createActionGroup, emptyProps, Store } from '@ngrx/store';
import { tryFeature } from '~/testing/feature';
import { MAINTENANCE_ERROR } from '~/util';
import { of, throwError } from 'rxjs';
import { ApiService } from '../config';
import { MaintenanceInterceptor, MaintenanceService } from '../maintenance';
import { FeatureEffects } from './index';

const Crew = createActionGroup({
  source: 'Crew',
  events: { load: emptyProps(), loaded: emptyProps(), add: emptyProps(), added: emptyProps(), failed: emptyProps() },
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
  readonly add$ = createEffect(() =>
    this.save(Crew.add, {
      request: () => this.api.create('proxy/crew', {}),
      success: Crew.added,
      failed: Crew.failed,
      back: 1,
      reload: Crew.load,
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
    add: () => (store.dispatch(Crew.add()), next('POST')),
    leave: () => vi.spyOn(TestBed.inject(Location), 'path').mockReturnValue('/elsewhere'),
  };
}
const cut = (requests: TestRequest[]) => requests.forEach(request => request.error(new ProgressEvent('error')));

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  { backEnd: 'answers', health$: of({}), outcome: ['wait', 'note : maybe-saved', 'go on', 'step -1', 'wait'], lists: 1 },
  // The form stays, with all that was typed.
  {
    backEnd: 'is gone',
    health$: throwError(() => MAINTENANCE_ERROR),
    outcome: ['wait', 'note : maybe-saved', 'go on'],
    lists: 0,
  },
])('makes no second record when an answer is lost; the back end $backEnd', ({ health$, outcome, lists }) => {
  const { add, maintenance, next, noticed } = start();
  vi.spyOn(maintenance, 'checkHealth').mockReturnValue(health$);
  cut(add());
  expect(next('POST')).toEqual([]);
  expect(next('GET')).toHaveLength(lists);
  expect(noticed()).toEqual(outcome);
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

it.each([{}, null, [null], 'text'])('takes %j for no list', answer => {
  const { load, noticed } = start();
  load()[0].flush(answer);
  expect(noticed()).toEqual(['wait', 'go on', 'bad crew: load-failed']);
});
