/*
 * Drives the form page as a member would, by filling in controls and tapping the submit button,
 * and checks the body of the request that comes out. The helper start creates the page for a
 * device language and optionally an id, and its save returns the sent record, or undefined when
 * nothing was sent. Most tests build on asNeeded, the smallest set of values the form accepts.
 * Those for a stored medication use open, which adds a fake clock and an answer to the GET.
 */
import { set } from 'date-fns';
import { tryPage } from '~/testing/feature';
import { MedicationsModule } from '../medications.module';
import { DosageUnit, FrequencyUnit, type Medication } from '~/data/medications';
import { DurationKind, MedicationsFormComponent } from './medications-form.component';

const { DAY, WEEK, TAKE_AS_NEEDED } = FrequencyUnit;
/**
 * Local hours, so the doses read the same in any time zone.
 */
const at = (hours: number): string => new Date(2030, 0, 1, hours).toISOString();

/** The form on a phone of some country; with an id, to change that medication. */
function start(phone = 'en-US', id?: string) {
  // The page works out its number format while it is created, so the language has to be set first.
  vi.spyOn(navigator, 'language', 'get').mockReturnValue(phone);
  const page = tryPage(MedicationsModule, MedicationsFormComponent, id ? { id } : {});
  const { form } = page.component;
  /** Taps the button, and gives the record that is sent, if any. */
  const save = (): Medication | undefined => {
    // Brings the button up to date with the values just patched in before it is clicked.
    page.show();
    page.host.querySelector<HTMLButtonElement>('[type=submit]')?.click();
    return [...page.take('POST'), ...page.take('PATCH')][0]?.request.body as Medication | undefined;
  };
  return { ...page, form, save };
}

/**
 * The blanks around the name show that it is trimmed on sending. The start date has no zone and is
 * read as local time, which is why start5 is built from local noon.
 */
const asNeeded = {
  medication: ' Aspirin ',
  dosage: '2',
  startDate: '2030-01-05T12:00:00',
  frequency: { value: 1, units: TAKE_AS_NEEDED },
};
const start5 = new Date(2030, 0, 5, 12).toISOString();

afterEach(() => vi.useRealTimers());

it('sends a medication only once everything is filled in, and only once', () => {
  const { form, save } = start();
  // Tries to save before each field is added, so the form must refuse with none, one, two and
  // three of the four filled in.
  for (const [field, value] of Object.entries(asNeeded)) {
    expect(save()).toBeUndefined();
    form.patchValue({ [field]: value });
  }
  expect(save()).toEqual({
    name: 'Aspirin',
    dosage: 2,
    dosageUnits: 'MG',
    active: true,
    archived: false,
    reminders: {
      active: true,
      duration: { value: 0, units: 'D' },
      frequency: { value: 1, units: 'TAN' },
      startDate: start5,
      activeUntil: '',
      occurrences: [],
    },
  });
  // The first request has not been answered yet, so another tap must not send a duplicate.
  expect(save()).toBeUndefined();
});

it('keeps what was typed when the back end refuses it, and sends it again', () => {
  const { form, take, show, host } = start();
  form.patchValue(asNeeded);
  show();
  const submit = host.querySelector<HTMLButtonElement>('[type=submit]');
  // The second round only finds a POST if the first failure made saving possible again. The name
  // still has its blanks, since only the sent copy is trimmed.
  for (let attempt = 1; attempt <= 2; attempt++) {
    submit?.click();
    take('POST')[0].flush('', { status: 500, statusText: 'broken' });
    expect(form.value.medication).toBe(' Aspirin ');
  }
});

// Cases without sent must be refused and show the expected format. The point separates thousands
// in German, so 1.5 is no number there, and digits of another script have to work both in the
// input and in the format.
it.each([
  { phone: 'de-DE', typed: '1.234,5', sent: 1234.5, format: 'X.XXX,XX' },
  { phone: 'en-US', typed: '1,234.5', sent: 1234.5, format: 'X,XXX.XX' },
  { phone: 'de-DE', typed: '1.5', format: 'X.XXX,XX' },
  { phone: 'en-US', typed: 'abc', format: 'X,XXX.XX' },
  { phone: 'en-US', typed: '-1', format: 'X,XXX.XX' },
  { phone: 'ar-EG', typed: '٥٠٠', sent: 500, format: 'X٬XXX٫XX' },
])('takes a dosage of $typed on a $phone phone as $sent', ({ phone, typed, sent, format }) => {
  const { form, save, host } = start(phone);
  form.patchValue({ ...asNeeded, dosage: typed });
  // Patching a value marks a control neither dirty nor touched, and the message waits for one of
  // them.
  form.controls.dosage.markAsTouched();
  expect(save()?.dosage).toBe(sent);
  const message = host.querySelector('.error-caption')?.textContent?.trim();
  expect(message).toBe(sent ? undefined : `medications: dosage-error-message ${format}`);
});

it('ends a plan after its days, unless the member makes it ongoing again', () => {
  const { form, save, host, show } = start();
  form.patchValue({ ...asNeeded, duration: DurationKind.NUMBER_OF_DAYS });
  // None of these is at least 1, so a plan with a number of days can't be saved with them.
  for (const durationValue of [null, 0, -1]) {
    form.patchValue({ durationValue });
    expect(save()).toBeUndefined();
  }
  form.markAllAsTouched();
  show();
  expect(host.querySelector('.solvance-control--invalid [type=number]')).not.toBeNull();
  form.patchValue({ durationValue: 10 });
  // Going through ongoing clears the 10, so the plan can't be saved after switching back until a
  // number is entered again.
  form.patchValue({ duration: DurationKind.ONGOING });
  form.patchValue({ duration: DurationKind.NUMBER_OF_DAYS });
  expect(save()).toBeUndefined();
  form.patchValue({ durationValue: 10 });
  expect(save()?.reminders).toMatchObject({
    duration: { value: 10, units: 'D' },
    activeUntil: new Date(2030, 0, 15, 12).toISOString(),
  });
});

it('remembers each dose while the member tries other plans', () => {
  const { form, save } = start();
  const plan = (value: number, units: FrequencyUnit) => form.patchValue({ ...asNeeded, frequency: { value, units } });
  // Three daily times are typed, then the third row is turned off, and a weekly plan asks for days
  // that are still empty. After days for two rows, as needed turns all rows off. Three a week
  // brings them back with their times, and only the third day is missing.
  plan(3, DAY);
  form.patchValue({ doses: [{ time: at(8) }, { time: at(12) }, { time: at(20) }] });
  plan(2, DAY);
  plan(2, WEEK);
  expect(save()).toBeUndefined();
  form.patchValue({ doses: [{ day: 0 }, { day: 3 }] });
  plan(1, TAKE_AS_NEEDED);
  plan(3, WEEK);
  expect(save()).toBeUndefined();
  // Rows are matched by position, and an empty object leaves its row as it is.
  form.patchValue({ doses: [{}, {}, { day: 6 }] });
  expect(save()?.reminders.occurrences).toEqual([
    { isoDayOfWeek: 0, time: at(8) },
    { isoDayOfWeek: 3, time: at(12) },
    { isoDayOfWeek: 6, time: at(20) },
  ]);
});

describe('a medication that is being changed', () => {
  // The end is exactly 10 days after the start. It has to be, because the form works it out afresh
  // from the duration and the test expects the record back unchanged.
  const stored: Medication = {
    _id: 'aspirin',
    name: 'Aspirin',
    dosage: 1000.0625,
    dosageUnits: DosageUnit.PILLS,
    familyMemberId: 'tom',
    active: true,
    archived: false,
    reminders: {
      _id: 'plan',
      active: true,
      startDate: start5,
      activeUntil: new Date(2030, 0, 15, 12).toISOString(),
      duration: { value: 10, units: 'D' },
      frequency: { value: 1, units: WEEK },
      occurrences: [{ isoDayOfWeek: 0, time: at(8) }],
    },
  };

  function open() {
    vi.useFakeTimers();
    const page = start('de-DE', 'aspirin');
    // Moves the clock on first, then picks the medication's request by its address, as the page
    // may have sent other GETs as well.
    const answer = (body: unknown) => {
      vi.advanceTimersByTime(101);
      page
        .take('GET')
        .find(({ request }) => request.url.endsWith('/medication'))
        ?.flush(body as object);
    };
    return { ...page, answer };
  }

  it('goes back as it came, but for the change', () => {
    const { form, save, answer } = open();
    answer(stored);
    // Shown with German separators, yet it has to be read back as 1000.0625 for the record to
    // match.
    expect(form.value.dosage).toBe('1.000,0625');
    form.patchValue({ medication: 'Ibuprofen' });
    expect(save()).toEqual({ ...stored, name: 'Ibuprofen' });
  });

  it('has its dose times read, and sent with a day, when they are stored without one', () => {
    const { save, answer, host } = open();
    answer({ ...stored, reminders: { ...stored.reminders, occurrences: [{ isoDayOfWeek: 0, time: '08:00' }] } });
    const sent = save()?.reminders.occurrences[0].time;
    // A time without a date is taken as today's. The fake clock stands still between reading and
    // checking, so both mean the same day.
    expect(sent).toBe(set(new Date(), { hours: 8, minutes: 0, seconds: 0, milliseconds: 0 }).toISOString());
    expect(host.textContent).toContain('08:00');
  });

  it('is filled in neither from another one nor over what the member has typed', () => {
    const { form, answer } = open();
    answer({ ...stored, _id: 'other' });
    expect(form.value.medication).toBe('');
    form.patchValue({ medication: 'Ibuprofen' });
    // Patching doesn't count as typing, so the control is marked by hand. Only then must the
    // stored name, arriving late, leave it alone.
    form.controls.medication.markAsDirty();
    answer(stored);
    expect(form.value.medication).toBe('Ibuprofen');
  });
});
