/*
 * Tests how medication plans turn into doses, and how marks, edits and deletions affect them. The
 * clock stands at noon on a fixed Wednesday, 15 May 2024, from which the expected days are
 * counted. Most tests store a single plan through the API and then compare the days of the month
 * that have a dose.
 */
import type { Dose } from '../state/doses';
import { backend } from '../testing';

// A Wednesday, in the time zone of the server.
const NOW = new Date(2024, 4, 15, 12);
// Only `Date` is faked. Real timers keep running, since the server may wait on them while it
// handles a request.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: NOW }));
afterEach(() => void vi.useRealTimers());

/**
 * The date part is arbitrary, as a plan uses only the hour and minute.
 */
const time = (hours: number) => new Date(2020, 0, 1, hours).toISOString();
const daily = { isoDayOfWeek: null, time: time(8) };

/**
 * The start lies late in the evening of 1 May, yet the dose at eight that day is expected: only
 * the day of the start counts.
 */
const medication = (reminders: object = {}, fields: object = {}) => ({
  name: 'Test',
  dosage: 1,
  dosageUnits: 'P',
  active: true,
  archived: false,
  ...fields,
  reminders: {
    active: true,
    startDate: '2024-05-01T22:30:00',
    activeUntil: '',
    duration: { value: 0, units: 'D' },
    frequency: { value: 1, units: 'D' },
    occurrences: [daily],
    ...reminders,
  },
});

/** Stores a medication for a member who has no other. `days` gives the days that have a dose. */
async function withMedication(sent: object) {
  const ask = await backend().signedIn('mfa@acme.example');
  const { body: stored } = await ask('POST /proxy/medication', sent);
  // An empty `familyMemberId` stands for the member. A day with two doses would be listed twice.
  const days = async (date = 'date=2024-05') =>
    (await ask(`GET /proxy/medications?${date}&familyMemberId=`)).body.medications.map((dose: Dose) =>
      new Date(dose.time).getDate(),
    );
  return { ask, stored, days };
}

/**
 * Both ends are included: `every(8, 14)` gives seven days.
 */
const every = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

it('makes the doses of every day where one of them begins at one, since the clocks skip midnight', async () => {
  // The zone is set before the clock, because the date on the next lines is built in local time.
  vi.stubEnv('TZ', 'America/Santiago');
  onTestFinished(() => void vi.unstubAllEnvs());
  vi.setSystemTime(new Date(2024, 8, 10, 12));
  const { days } = await withMedication(medication({ startDate: '2024-09-06' }));
  expect(await days('date=2024-09')).toEqual(every(6, 10));
  // Seven days back from the 10th is the 3rd, but the plan starts on the 6th, and today is not
  // part of this range.
  expect(await days('date=7')).toEqual(every(6, 9));
});

it.each([
  ['every day from its start to today', {}, every(1, 15)],
  ['until the day before the end', { activeUntil: '2024-05-04T00:00:00' }, [1, 2, 3]],
  ['once it has begun', { startDate: '2024-05-14' }, [14, 15]],
  ['not before it begins', { startDate: '2024-05-16' }, []],
  [
    'on Sundays and Wednesdays',
    {
      frequency: { value: 2, units: 'W' },
      occurrences: [
        { isoDayOfWeek: 0, time: time(9) },
        { isoDayOfWeek: 3, time: time(9) },
      ],
    },
    [1, 5, 8, 12, 15],
  ],
  ['never, when taken as needed', { frequency: { value: 0, units: 'TAN' } }, []],
  ['whatever the old length of an ongoing plan says', { duration: { value: 2, units: 'D' } }, every(1, 15)],
])('a plan has doses %s', async (_case, reminders, expected) => {
  // The end day itself has no dose, so a plan until the 4th gives 1, 2 and 3. Sundays are day 0,
  // which gives the 5th and 12th between the Wednesdays 1, 8 and 15.
  expect(await (await withMedication(medication(reminders))).days()).toEqual(expected);
});

it('has no doses while inactive or archived', async () => {
  const { ask, stored, days } = await withMedication(medication());
  await ask(`PATCH /proxy/medication-status?id=${stored._id}`, { active: false });
  expect(await days()).toEqual([]);
  await ask('PATCH /proxy/medication', { ...stored, archived: true });
  expect(await days()).toEqual([]);
});

it('takes only the time of day from the plan, in the time zone of the server', async () => {
  // The later dose comes first in the plan, so this also checks that the doses are sorted by time.
  const { ask } = await withMedication(medication({ occurrences: [{ isoDayOfWeek: null, time: '2019-12-24T21:15:00' }, daily] }));
  const { medications, filters } = (await ask('GET /proxy/medications?familyMemberId=')).body;
  expect(medications.map((dose: Dose) => dose.time)).toEqual([
    new Date(2024, 4, 15, 8).toISOString(),
    new Date(2024, 4, 15, 21, 15).toISOString(),
  ]);
  expect(filters).toEqual([]);
});

it('tells the last seven days, and every month with doses', async () => {
  const { ask, days } = await withMedication(medication({ startDate: '2024-03-30' }));
  // Today, the 15th, is left out: the range runs from the 8th to the 14th.
  expect(await days('date=7&withFilters=true')).toEqual(every(8, 14));
  // A start on 30 March is enough for that month to be listed, though the doses returned cover
  // only seven days.
  expect((await ask('GET /proxy/medications?date=7&withFilters=true&familyMemberId=')).body.filters).toEqual([
    '2024-03',
    '2024-04',
    '2024-05',
  ]);
});

it('keeps the mark on a dose, and counts what is left', async () => {
  const { ask, stored } = await withMedication(medication({ occurrences: [daily, { ...daily, time: time(20) }] }));
  const doses = async () => (await ask('GET /proxy/medications?familyMemberId=')).body.medications;
  const left = async () => (await ask('GET /proxy/medications/status/by-family')).body[0];

  const [{ eventId }] = await doses();
  // The event id comes from the list of doses and has the form medication, day, index, as in the
  // made-up one at the end of this test.
  await ask(`PATCH /proxy/medication-event-status?id=${eventId}`, { status: 'TAKEN' });
  expect((await doses()).map((dose: Dose) => dose.status)).toEqual(['TAKEN', null]);
  // Two doses a day, one of them taken, leave one.
  expect(await left()).toEqual({ _id: null, first_name: 'Max', last_name: 'Reed', status: { notTaken: 1 } });

  // A new time in the plan does not move a dose that was taken.
  const { reminders } = stored;
  // The times become 9 and 21 o'clock. The marked dose stays at 8, while the open one moves from
  // 20 to 21.
  const later = reminders.occurrences.map((dose: object, index: number) => ({ ...dose, time: time(9 + 12 * index) }));
  await ask('PATCH /proxy/medication', { ...stored, reminders: { ...reminders, occurrences: later } });
  expect((await doses()).map((dose: Dose) => new Date(dose.time).getHours())).toEqual([8, 21]);

  await ask(`PATCH /proxy/medication-event-status?id=${eventId}`, { status: null });
  expect((await left()).status).toEqual({ notTaken: 2 });
  // The id is well formed, but no medication has the id `a`.
  expect((await ask('PATCH /proxy/medication-event-status?id=a.2024-05-15.0', { status: null })).status).toBe(404);
});

it('replaces a medication, so that a left-out person means the member', async () => {
  // The plan belongs to someone else, so the member's own list is empty until the person is left
  // out.
  const { ask, stored, days } = await withMedication(medication({}, { familyMemberId: 'child' }));
  expect(await days()).toEqual([]);
  expect(stored.reminders._id).toEqual(expect.any(String));

  const { familyMemberId: _child, ...own } = stored;
  // The answer equals what was sent, so nothing of the former person survives the replacement.
  expect((await ask('PATCH /proxy/medication', own)).body).toEqual(own);
  expect(await days()).toEqual(every(1, 15));
  // Without a start date and occurrences no doses could be computed, and the stored plan stays as
  // it was.
  expect((await ask('PATCH /proxy/medication', { ...own, reminders: {} })).body).toEqual({ message: 'MalformedRequest' });

  expect((await ask(`DELETE /proxy/medication?id=${own._id}`)).body).toBeNull();
  expect((await ask(`GET /proxy/medication?id=${own._id}`)).status).toBe(404);
});
