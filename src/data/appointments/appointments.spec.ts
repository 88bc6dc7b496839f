import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { DeviceCalendar, Phone } from '~/device';
import { tryFeature } from '~/testing/feature';
import { MAINTENANCE_ERROR } from '~/util';
import { EMPTY, throwError } from 'rxjs';
import { SessionActions } from '~/mobile-platform';
import { AppointmentsFacadeService, AppointmentsStoreModule, CalendarCopyService, type Appointment } from './index';

const visit = { providerName: 'Dr Reed', date: '2030-01-02T10:00:00.000Z', title: '', duration: 1, familyMemberId: null };
const stored: Appointment = { ...visit, _id: 'a&b' };

function start() {
  const feature = tryFeature(AppointmentsStoreModule);
  return { ...feature, facade: TestBed.inject(AppointmentsFacadeService) };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('loads once for calls of one turn, a little later, and keeps the newest answer', () => {
  const { facade, take, noticed } = start();
  const lists: unknown[] = [];
  facade.appointments$.subscribe(list => lists.push(list));
  facade.loadAppointments();
  facade.loadAppointments();
  vi.advanceTimersByTime(99);
  expect(take('GET')).toEqual([]);
  vi.advanceTimersByTime(2);
  const [slow, ...others] = take('GET');
  expect(others).toEqual([]);

  facade.loadAppointments();
  vi.advanceTimersByTime(101);
  expect(slow.cancelled).toBe(true);
  take('GET')[0].flush([stored]);
  expect(lists).toEqual([null, [stored]]);
  expect(noticed()).toEqual(['wait', 'wait', 'go on']);

  facade.loadAppointments();
  vi.advanceTimersByTime(101);
  take('GET')[0].flush('', { status: 500, statusText: 'broken' });
  expect([noticed(), lists.length]).toEqual([['wait', 'go on'], 2]);
});

it('sends every write in turn, tells the member, steps back and loads the list again', () => {
  const { facade, take, noticed } = start();
  facade.addNewAppointment(visit);
  facade.addNewAppointment({ ...visit, title: 'second' });
  const [first, ...early] = take('POST');
  expect([first.request.body, early]).toEqual([visit, []]);
  first.flush(stored);
  expect(noticed()).toEqual(['wait', 'wait', 'good appointments: appointment-added-successfully', 'step -1']);
  take('POST')[0].flush(stored);
  vi.advanceTimersByTime(101);
  expect(take('GET').length).toBe(1);
});

it.each([
  { change: 'update', noAfterActions: true, status: 200, outcome: ['wait'] },
  { change: 'update', status: 200, outcome: ['wait', 'good appointments: appointment-updated-successfully', 'go on', 'step -1'] },
  { change: 'update', status: 500, outcome: ['wait', 'go on', 'bad appointments: appointment-update-failed'] },
  { change: 'delete', status: 200, outcome: ['wait', 'good appointments: appointment-deleted-successfully', 'go on', 'step -1'] },
  { change: 'delete', status: 404, outcome: ['wait', 'good appointments: appointment-deleted-successfully', 'go on', 'step -1'] },
  { change: 'delete', status: 400, outcome: ['wait', 'go on', 'bad appointments: appointment-delete-failed'] },
  { change: 'load', status: 404, outcome: ['wait', 'go on', 'bad appointments: appointment-load-failed', 'step -1'] },
  { change: 'load', status: 500, outcome: ['wait', 'go on', 'bad appointments: appointment-load-failed'] },
])('answers $status to "$change" (quiet: $noAfterActions)', ({ change, noAfterActions, status, outcome }) => {
  const { facade, take, noticed } = start();
  if (change === 'update') facade.updateAppointment(stored, noAfterActions);
  else if (change === 'delete') facade.deleteAppointment(stored._id);
  else facade.loadAppointment(stored._id);
  vi.advanceTimersByTime(101);
  const [request] = [...take('PATCH'), ...take('DELETE'), ...take('GET')];
  if (change !== 'update') expect(request.request.urlWithParams).toBe('http://back.end/api/proxy/appointment?id=a%26b');
  request.flush({}, { status, statusText: `${status}` });
  expect(noticed()).toEqual(outcome);
});

it('holds a changed appointment as it was saved, should it not load again', () => {
  const { facade, take } = start();
  const held: { one?: Appointment | null; all?: Appointment[] | null } = {};
  facade.appointment$.subscribe(one => (held.one = one));
  facade.appointments$.subscribe(all => (held.all = all));
  facade.loadAppointment(stored._id);
  facade.loadAppointments();
  vi.advanceTimersByTime(101);
  for (const load of take('GET')) load.flush(load.request.params.has('id') ? stored : [stored]);
  const moved = { ...stored, date: '2030-01-03T10:00:00.000Z' };
  for (const saved of [moved, { ...stored, _id: 'other' }]) {
    facade.updateAppointment(saved);
    take('PATCH')[0].flush(saved);
  }
  expect(held).toEqual({ one: moved, all: [moved] });
});

it.each([
  ['an outage, for which the maintenance overlay speaks', throwError(() => MAINTENANCE_ERROR)],
  ['the end of the session', EMPTY],
])('takes the loader away after %s, and says nothing', (_, ending) => {
  const interceptor = { provide: HTTP_INTERCEPTORS, useValue: { intercept: () => ending }, multi: true };
  TestBed.configureTestingModule({ providers: [interceptor] });
  const { facade, noticed } = start();
  facade.deleteAppointment('a');
  expect(noticed()).toEqual(['wait', 'go on']);
});

it("forgets a member's appointments, and drops writes that would go out under the next one's name", () => {
  const { facade, take } = start();
  let one: Appointment | null = null;
  facade.appointmentWithId$(stored._id).subscribe(value => (one = value));
  facade.loadAppointment(stored._id);
  vi.advanceTimersByTime(101);
  take('GET')[0].flush(stored);
  expect(one).toEqual(stored);

  facade.deleteAppointment('first');
  facade.deleteAppointment('second');
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  expect(one).toBeNull();
  expect(take('DELETE').map(({ request, cancelled }) => [request.params.get('id'), cancelled])).toEqual([['first', true]]);
});

it.each([
  { isIos: true, order: ['delete old', 'create'] },
  { isIos: false, order: ['delete old', 'deleted', 'create'] },
])('replaces the copy in the calendar (iPhone: $isIos)', async ({ isIos, order }) => {
  vi.useRealTimers();
  const steps: string[] = [];
  let event: unknown[] = [];
  const calendar: DeviceCalendar = {
    deleteEvent: async id => {
      steps.push(`delete ${id}`);
      await new Promise(later => setTimeout(later));
      steps.push('deleted');
      throw new Error('no such event');
    },
    createEvent: async (...details) => {
      steps.push('create');
      event = details;
      return 'new';
    },
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: DeviceCalendar, useValue: calendar },
      { provide: Phone, useValue: { isIos } },
    ],
  });
  const copies = TestBed.inject(CalendarCopyService);
  const at = new Date(2030, 0, 2, 10);
  expect(await copies.replace('old', 'Dr Reed', at, 0.5)).toBe('new');
  expect(steps).toEqual(order);
  expect(event).toEqual(['Dr Reed', null, null, at, new Date(2030, 0, 2, 10, 30)]);

  await copies.replace(null, 'Dr Reed', at, 0);
  expect(event[4]).toEqual(new Date(2030, 0, 2, 11));
});
