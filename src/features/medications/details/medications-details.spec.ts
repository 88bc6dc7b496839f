/*
 * Runs the details page against faked HTTP answers, a faked dialog service and a fake clock, and
 * checks what it shows and what it sends. The helper open builds the page, answers its first GET
 * and hands back the page's own helpers with tapDelete added. The switch and delete tests then
 * answer their requests one at a time, since the next step depends on how the last one ended. The
 * clock has to be fake before open is called, because open moves it on by hand.
 */
import { TestBed } from '@angular/core/testing';
import { HeaderService, ModalDialogButtonAction, ModalDialogService, type HeaderIcon } from '~/shared';
import { tryPage } from '~/testing/feature';
import { MedicationsModule } from '../medications.module';
import { MedicationsDetailsComponent } from './medications-details.component';

/**
 * Built from local time, so it reads as January 5, 8:00 AM in whichever time zone the tests run.
 */
const start = new Date(2030, 0, 5, 8).toISOString();
const plan = {
  startDate: start,
  duration: { value: 5, units: 'D' },
  frequency: { value: 3, units: 'W' },
  occurrences: [
    { isoDayOfWeek: 0, time: start },
    { isoDayOfWeek: null, time: start },
  ],
};
/**
 * One number with four decimals and a thousands separator shows up both rounding and missing
 * grouping.
 */
const aspirin = { _id: 'aspirin', name: 'Aspirin', dosage: 1000.0625, dosageUnits: 'MG', active: true, reminders: plan };

function open(medication: object) {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue('en-US');
  const dialogs = { open: vi.fn() };
  // Providers can't be changed once the injector exists, so this has to come before tryPage.
  TestBed.configureTestingModule({ providers: [{ provide: ModalDialogService, useValue: dialogs }] });
  const page = tryPage(MedicationsModule, MedicationsDetailsComponent, { id: 'aspirin' });
  let icons: HeaderIcon[] = [];
  TestBed.inject(HeaderService).icons$.subscribe(shown => (icons = shown));
  vi.advanceTimersByTime(101);
  page.take('GET')[0].flush(medication);
  page.show();
  return {
    ...page,
    async tapDelete(action: ModalDialogButtonAction) {
      dialogs.open.mockResolvedValueOnce({ action });
      icons[0].emitter?.emit();
      // Two turns of the microtask queue let the dialog's promise settle and the code that awaits
      // it run. Without them the DELETE would be looked for too early.
      await Promise.resolve();
      await Promise.resolve();
      return page.take('DELETE');
    },
  };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

// The first day counts: 5 days from January 5 end on January 9, 1 day ends on January 5 itself,
// and 0 days gives no end date.
it.each([
  { change: {}, dates: 'January 5, 2030 - January 9, 2030', frequency: '3 medications: times medications: weekly' },
  { change: { duration: { value: 1 } }, dates: 'January 5, 2030 - January 5, 2030' },
  { change: { duration: { value: 0 } }, dates: 'January 5, 2030' },
  { change: { frequency: { value: 2, units: 'D' } }, frequency: 'medications: twice medications: daily' },
  { change: { frequency: { value: 2, units: 'TAN' } }, frequency: 'medications: as-needed' },
  { change: { frequency: { value: 3, units: 'M' } }, frequency: '3 medications: times' },
])('reads a plan back in words: $dates $frequency', ({ change, dates, frequency }) => {
  // The spread is shallow, so a changed duration or frequency replaces the whole object: { value:
  // 1 } also drops the units.
  const { host } = open({ ...aspirin, reminders: { ...plan, ...change } });
  const facts = [...host.querySelectorAll('app-preview-item')].map(({ textContent }) => textContent?.trim());
  expect(facts).toEqual([dates ?? expect.any(String), frequency ?? expect.any(String)]);
  expect(host.querySelector('h3')?.textContent).toBe('Aspirin, 1,000.0625medications: MG');
  const doses = [...host.querySelectorAll('.tc-c-preview-content-field__text')].map(({ textContent }) => textContent);
  // Day 0 is Sunday, and a dose whose day is null shows its time alone.
  expect(doses).toEqual(['8:00 AM, medications: sunday', '8:00 AM']);
});

it.each([
  ['another one', { ...aspirin, _id: 'other' }, ''],
  ['one without a plan', { ...aspirin, reminders: undefined }, 'something-went-wrong'],
])('does not show %s', (_, medication, text) => {
  const { host } = open(medication);
  expect(host.textContent).toContain(text);
  expect(host.querySelector('app-preview-block')).toBeNull();
});

it.each([{}, { occurrences: [{ time: null }] }])('shows what it knows of the incomplete plan %j', reminders => {
  const { host } = open({ ...aspirin, reminders });
  expect(host.querySelector('h3')?.textContent).toContain('Aspirin');
  expect(host.querySelectorAll('app-preview-item, app-preview-content-field')).toHaveLength(0);
});

it('asks for the state that the switch shows, which goes back when it is refused', () => {
  const { host, show, take } = open(aspirin);
  // The medication starts active. The first tap asks for false and gets it, the second asks for
  // true and is refused, so the third has to ask for true again.
  const sent = [200, 500, 200].map(status => {
    host.querySelector<HTMLInputElement>('solvance-slide-toggle input')?.click();
    show();
    const [request] = take('PATCH');
    request.flush({}, { status, statusText: `${status}` });
    show();
    return [request.request.body.active, host.querySelector('solvance-slide-toggle')?.textContent?.trim()];
  });
  expect(sent).toEqual([
    [false, 'medications: inactive'],
    [true, 'medications: inactive'],
    [true, 'medications: active'],
  ]);
});

it('deletes once the member is sure, and a second time only after a failure', async () => {
  const { tapDelete } = open(aspirin);
  const { Agree, Cancel } = ModalDialogButtonAction;
  expect(await tapDelete(Cancel)).toEqual([]);
  const [first] = await tapDelete(Agree);
  // The first DELETE is still unanswered here, so agreeing again must send nothing. Its failure on
  // the next line is what allows another.
  expect(await tapDelete(Agree)).toEqual([]);
  first.flush('', { status: 500, statusText: 'broken' });
  expect(await tapDelete(Agree)).toHaveLength(1);
});
