import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { AppointmentsFacadeService, type Appointment } from '~/data/appointments';
import { SessionActions } from '~/mobile-platform';
import { HeaderService, ModalDialogButtonAction, ModalDialogService, type HeaderIcon } from '~/shared';
import { FakePhone } from '~/testing/device';
import { tryPage } from '~/testing/feature';
import { addHours } from 'date-fns';
import { AppointmentsModule } from './appointments.module';
import { AddEditAppointmentFormComponent } from './form/add-edit-appointment-form.component';
import { AppointmentsListComponent } from './list/appointments-list.component';
import { AppointmentViewComponent } from './view/appointment-view.component';

const { Agree, Cancel } = ModalDialogButtonAction;
const at = new Date(2030, 0, 5, 15, 30, 20).toISOString();
const dentist: Appointment = {
  _id: 'dentist',
  date: at,
  title: 'Check-up',
  providerName: 'Dr. Park',
  providerAddress: '18 West Street',
  familyMemberId: 'mia',
  duration: 0.5,
  calendarEventId: 'old',
};
const event = { title: 'Dr. Park', start: new Date(at), end: addHours(at, 0.5) };

/** Opens a page on a phone whose calendar holds the event "old". */
function open<T>(page: Type<T>, id?: string) {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue('en-US');
  const phone = new FakePhone();
  phone.events.set('old', event);
  const dialogs = { open: vi.fn().mockResolvedValue({ action: Agree }) };
  TestBed.configureTestingModule({ providers: [...phone.providers, { provide: ModalDialogService, useValue: dialogs }] });
  const opened = tryPage(AppointmentsModule, page, id ? { id } : {});
  return {
    ...opened,
    phone,
    dialogs,
    /** Answers the requests of the page, by the end of their addresses. */
    async answer(answers: Record<string, object>) {
      vi.advanceTimersByTime(101);
      for (const request of opened.take('GET')) request.flush(answers[request.request.url.split('/').pop()!] ?? []);
      await vi.advanceTimersByTimeAsync(0);
      opened.show();
    },
    texts: (selector: string) => [...opened.host.querySelectorAll(selector)].map(({ textContent }) => textContent?.trim()),
  };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('the list', () => {
  it('shows what is to come, and after a tap what was', async () => {
    const [now, later] = [0, 1].map(hours => addHours(Date.now(), hours).toISOString());
    const { host, show, answer, texts } = open(AppointmentsListComponent);
    expect(host.textContent?.trim()).toBe('');
    await answer({
      appointments: [
        { ...dentist, date: now },
        { ...dentist, _id: 'later', providerName: 'Later', date: later },
      ],
    });
    expect(texts('.app-multiline-button__main-text')).toEqual(['Later']);
    host.querySelectorAll<HTMLElement>('.tc-c-filter-item')[1].click();
    show();
    expect(texts('.app-multiline-button__main-text')).toEqual(['Dr. Park']);
  });

  it('tells the days anew when the app wakes on another day', async () => {
    vi.setSystemTime(new Date(2030, 0, 4, 9));
    const { show, answer, texts } = open(AppointmentsListComponent);
    await answer({ appointments: [dentist] });
    const wake = (day: number) => {
      vi.setSystemTime(new Date(2030, 0, day, 9));
      document.dispatchEvent(new Event('visibilitychange'));
      show();
      return texts('.app-multiline-button__mid-text');
    };
    expect(wake(4)).toEqual([': tomorrow : at 3:30 PM']);
    expect(wake(5)).toEqual([': today : at 3:30 PM']);
  });

  it('does not call itself empty while the first appointment is being saved', async () => {
    const { host, show, answer } = open(AppointmentsListComponent);
    await answer({ appointments: [] });
    TestBed.inject(AppointmentsFacadeService).addNewAppointment(dentist);
    show();
    expect(host.querySelector('app-no-data')).toBeNull();
  });

  it('keeps the appointments that it knows when they can’t be loaded again, and offers to try once more', async () => {
    const { host, show, take, answer, texts } = open(AppointmentsListComponent);
    const shown = () => texts('app-load-failed p, .app-multiline-button__main-text');
    await answer({ appointments: [dentist] });
    TestBed.inject(AppointmentsFacadeService).deleteAppointment('dentist');
    take('DELETE')[0].flush(null);
    vi.advanceTimersByTime(101);
    take('GET')[0].flush('', { status: 500, statusText: 'broken' });
    show();
    expect(shown()).toEqual(['appointments: something-went-wrong', 'Dr. Park']);
    host.querySelector<HTMLElement>('app-load-failed button')!.click();
    await answer({ appointments: [] });
    expect(shown()).toEqual([]);
  });

  it.each([
    { answer: [], says: ['appointments: no-appointments-text', 'appointments: add-appointment-text'], filters: 0 },
    { answer: [{ ...dentist, date: '2001-01-01' }], says: ['appointments: no-appointments-text', ''], filters: 2 },
    { answer: undefined, says: ['appointments: something-went-wrong'], filters: 0 },
  ])('says $says', ({ answer, says, filters }) => {
    const { take, show, texts } = open(AppointmentsListComponent);
    vi.advanceTimersByTime(101);
    const [request] = take('GET');
    if (answer) request.flush(answer);
    else request.flush('', { status: 500, statusText: 'broken' });
    show();
    expect(texts('.no-data__note, .no-data__note--small, app-load-failed p')).toEqual(says);
    expect(texts('.tc-c-filter-item')).toHaveLength(filters);
  });
});

describe('the form', () => {
  const save = async ({ host, take }: ReturnType<typeof open>): Promise<Appointment | undefined> => {
    host.querySelector<HTMLElement>('app-bottom-zone [tabindex]')!.click();
    await vi.advanceTimersByTimeAsync(0);
    return [...take('POST'), ...take('PATCH')][0]?.request.body;
  };

  it('says what is missing, then sends a new appointment once', async () => {
    const page = open(AddEditAppointmentFormComponent);
    const { component, dialogs, host, noticed, show } = page;
    dialogs.open.mockResolvedValue({});
    expect(await save(page)).toBeUndefined();
    show();
    expect(noticed()).toContain('bad appointments: fields-required');
    expect(host.querySelectorAll('.solvance-control--invalid')).toHaveLength(3);

    component.form.patchValue({ date: '2030-01-05T12:00:00', startTime: '2001-02-03T15:30:00', providerName: ' Dr. Park ' });
    expect(JSON.parse(JSON.stringify(await save(page)))).toEqual({
      date: new Date(2030, 0, 5, 15, 30).toISOString(),
      providerName: ' Dr. Park ',
      title: '',
      familyMemberId: null,
      duration: 0,
    });
    expect(await save(page)).toBeUndefined();
  });

  it.each([
    { choice: Agree, works: true, sent: 'event-1', events: ['event-1'] },
    { choice: Agree, works: false, sent: null, events: [] },
    { choice: Cancel, works: true, sent: 'old', events: ['old'] },
    { choice: undefined, works: true, sent: 'old', events: ['old'] },
  ])('asks for a copy in the calendar ($choice, works: $works)', async ({ choice, works, sent, events }) => {
    const page = open(AddEditAppointmentFormComponent, 'dentist');
    const { dialogs, phone, answer, noticed } = page;
    await answer({ appointment: dentist });
    dialogs.open.mockResolvedValue({ action: choice });
    if (!works) phone.refusesEvents = true;
    const { providerAddress: _, ...shown } = dentist;
    expect(await save(page)).toEqual({ ...shown, calendarEventId: sent });
    expect([...phone.events.keys()]).toEqual(events);
    expect(noticed().includes('bad : calendar-event-failed')).toBe(!works);
  });

  it('sends nothing once the session has ended over the question', async () => {
    const page = open(AddEditAppointmentFormComponent, 'dentist');
    await page.answer({ appointment: dentist });
    page.dialogs.open.mockImplementation(async () => {
      TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
      return {};
    });
    expect(await save(page)).toBeUndefined();
  });

  it('shows no empty form for a record that could not be loaded', async () => {
    const { host, show, take, answer } = open(AddEditAppointmentFormComponent, 'dentist');
    vi.advanceTimersByTime(101);
    for (const request of take('GET')) request.flush('', { status: 500, statusText: 'broken' });
    show();
    expect(host.querySelector('form, app-bottom-zone')).toBeNull();
    host.querySelector<HTMLElement>('app-load-failed button')!.click();
    await answer({ appointment: dentist });
    expect(host.querySelector('form')).not.toBeNull();
  });

  it('keeps what was typed before the record came, and after a refusal', async () => {
    const page = open(AddEditAppointmentFormComponent, 'dentist');
    const { component, answer, dialogs, take } = page;
    dialogs.open.mockResolvedValue({});
    component.form.controls.title.setValue('Left molar');
    component.form.controls.title.markAsDirty();
    await answer({ appointment: dentist });
    page.host.querySelector<HTMLElement>('app-bottom-zone [tabindex]')!.click();
    await vi.advanceTimersByTimeAsync(0);
    take('PATCH')[0].flush('', { status: 500, statusText: 'broken' });
    expect(await save(page)).toMatchObject({ title: 'Left molar', providerName: 'Dr. Park', date: at });
  });
});

describe('the view', () => {
  async function view(appointment: Appointment) {
    const page = open(AppointmentViewComponent, appointment._id);
    let icons: HeaderIcon[] = [];
    TestBed.inject(HeaderService).icons$.subscribe(shown => (icons = shown));
    await page.answer({ appointment });
    await page.answer({ 'family-member': { _id: 'mia', firstName: 'Mia' } });
    return {
      ...page,
      facts: () => page.texts('.tc-c-preview-content-field__text'),
      async sync() {
        page.host.querySelector<HTMLElement>('.sync')!.click();
        await vi.advanceTimersByTimeAsync(0);
        page.show();
        return page.take('PATCH');
      },
      async delete() {
        icons[0].emitter?.emit();
        await vi.advanceTimersByTimeAsync(0);
        return page.take('DELETE')[0];
      },
    };
  }

  it.each([
    { change: {}, ends: ['Mia', 'Check-up', '1/2appointments: hour'] },
    { change: { duration: 2, title: '' }, ends: ['Mia', '2appointments: hours'] },
    { change: { duration: 0, familyMemberId: null }, ends: ['appointments: myself', 'Check-up'] },
  ])('shows $ends', async ({ change, ends }) => {
    const { facts } = await view({ ...dentist, ...change });
    expect(facts()).toEqual(['01/05/2030', '3:30 PM', 'Dr. Park', ...ends]);
  });

  it('is synced only once the calendar and the record agree', async () => {
    const { phone, sync, noticed, show, texts } = await view(dentist);
    phone.refusesEvents = true;
    expect(await sync()).toEqual([]);
    expect(noticed()).toContain('bad : calendar-event-failed');
    expect(texts('.sync')).toEqual(['appointments: sync-to-calendar']);

    phone.refusesEvents = false;
    const [refused] = await sync();
    refused.flush('', { status: 500, statusText: 'broken' });
    show();
    const [saved] = await sync();
    expect(saved.request.body).toEqual({ ...dentist, calendarEventId: 'event-2' });
    saved.flush(saved.request.body);
    show();
    expect(await sync()).toEqual([]);
    expect(texts('.sync')).toEqual(['appointments: sync-to-calendar-synced']);
    expect([...phone.events]).toEqual([['event-2', event]]);
  });

  it.each([
    { change: { title: 'Left molar' }, says: 'synced' },
    { change: { date: addHours(at, 1).toISOString(), calendarEventId: 'newer' }, says: 'synced' },
    { change: { date: addHours(at, 1).toISOString() }, says: 'again' },
    { change: { calendarEventId: null }, says: 'again' },
  ])('follows the record after a copy: $says after $change', async ({ change, says }) => {
    const { answer, show, sync, texts } = await view(dentist);
    const [saved] = await sync();
    const copied = saved.request.body;
    saved.flush(copied);
    TestBed.inject(AppointmentsFacadeService).loadAppointment('dentist');
    await answer({ appointment: { ...copied, ...change } });
    show();
    expect(texts('.sync')).toEqual([`appointments: sync-to-calendar${says === 'synced' ? '-synced' : ''}`]);
  });

  it('takes the copy away once the appointment is deleted, and not before', async () => {
    const { phone, delete: tryToDelete } = await view(dentist);
    (await tryToDelete()).flush('', { status: 500, statusText: 'broken' });
    expect(phone.events.size).toBe(1);
    (await tryToDelete()).flush(null);
    expect(phone.events.size).toBe(0);
  });
});
