/*
 * Builds a complete set of sample records for one member: medications with their history, family,
 * pictures, appointments, tasks and notes. Nearly all dates are derived from the moment passed in,
 * so the same plans, overdue tasks and coming appointments appear whenever it runs. The
 * medications come first, because the history of taken doses is worked out from their plans. The
 * records refer to one another by plain string ids, which have to agree across the lists.
 */
import { addDays, addHours, addWeeks, set, startOfDay, startOfMonth, subDays, subMonths } from 'date-fns';
import { dosesOn } from '../state/doses';
import type { Medication, Records, Reminders } from '../state/records';
import { drawChild } from './drawings';

/** Days of the sample member's life, counted from today, so that there is always something due. */
export function sampleRecords(now: Date): Records {
  // Midnight in the time zone of the process. The helpers below set only hours and minutes, so
  // seconds and milliseconds are zero because they start from here.
  const today = startOfDay(now);
  const at = (day: Date, hours: number, minutes = 0) => set(day, { hours, minutes }).toISOString();
  // Counts calendar days, not spans of 24 hours, so the local time holds when the clocks change:
  // inDays(1, 15, 30) is tomorrow at 15:30, and negative days lie in the past.
  const inDays = (days: number, hours: number, minutes = 0) => at(addDays(today, days), hours, minutes);

  // Fills in a plan of one dose a day at 8:00 that began 60 days ago, as far back as the history
  // of taken doses reaches. The plan is spread last and only one level deep, so a given list or
  // object replaces the default as a whole: an empty occurrences list leaves no times at all.
  // Reminders passed in others would be overwritten; changes to them belong in plan.
  const medication = (
    _id: string,
    name: string,
    [dosage, dosageUnits]: [number, Medication['dosageUnits']],
    plan: Partial<Reminders>,
    others: Partial<Medication> = {},
  ): Medication => ({
    _id,
    name,
    dosage,
    dosageUnits,
    active: true,
    archived: false,
    ...others,
    reminders: {
      _id: `${_id}-plan`,
      active: true,
      startDate: subDays(today, 60).toISOString(),
      activeUntil: '',
      duration: { value: 0, units: 'D' },
      frequency: { value: 1, units: 'D' },
      occurrences: [{ isoDayOfWeek: null, time: at(today, 8) }],
      ...plan,
    },
  });
  // The fifth day of last month. With 10 days added, the course ends on the 15th, so it is over on
  // any day of this month. On 10 May it runs from 5 April to 15 April. It begins at most 57 days
  // back, as on 31 August, and so lies wholly within the 60 days of history.
  const cureStart = addDays(startOfMonth(subMonths(today, 1)), 4);

  // Each entry shows another kind of plan: several times a day, on certain weekdays for a family
  // member, a finished course, one without set times, and one that is inactive. The history below
  // picks metformin and amoxicillin by position, so a new entry belongs at the end.
  const medications = [
    medication('metformin', 'Metformin', [500, 'MG'], {
      frequency: { value: 2, units: 'D' },
      occurrences: [
        { isoDayOfWeek: null, time: at(today, 8) },
        { isoDayOfWeek: null, time: at(today, 20) },
      ],
    }),
    medication(
      'vitamin-d',
      'Vitamin D',
      [1, 'P'],
      {
        frequency: { value: 2, units: 'W' },
        occurrences: [
          { isoDayOfWeek: 0, time: at(today, 9) },
          { isoDayOfWeek: 3, time: at(today, 9) },
        ],
      },
      { familyMemberId: 'mia' },
    ),
    medication('amoxicillin', 'Amoxicillin', [250, 'MG'], {
      startDate: cureStart.toISOString(),
      activeUntil: addDays(cureStart, 10).toISOString(),
      duration: { value: 10, units: 'D' },
    }),
    medication('ibuprofen', 'Ibuprofen', [400, 'MG'], { frequency: { value: 0, units: 'TAN' }, occurrences: [] }),
    medication('cetirizine', 'Cetirizine', [10, 'MG'], {}, { active: false }),
  ];

  // The member has forgotten one dose on every eighth day.
  const [metformin, , amoxicillin] = medications;
  // Index 0 is yesterday and index 59 is 60 days ago, so nothing due today counts as taken. The
  // indexes 3, 11, 19 and so on up to 59 lose the last dose of their day. Metformin stands second
  // so that the dropped dose is one of its own, not one of the short amoxicillin course.
  const taken = Array.from({ length: 60 }, (_, index) => subDays(today, index + 1)).flatMap((day, index) =>
    [amoxicillin, metformin]
      .flatMap(medication => dosesOn(day, medication, new Map()))
      .slice(0, index % 8 === 3 ? -1 : undefined),
  );

  // The ids mia and robert in medications, appointments and notes have to match an entry in
  // family, and imageId has to match a key in images. The newest note is dated three hours before
  // now rather than from midnight, so just after midnight it falls on yesterday.
  return {
    medications,
    taken: new Map(taken.map(({ eventId, time }) => [eventId, time])),
    family: [
      {
        _id: 'mia',
        firstName: 'Mia',
        lastName: 'Lee',
        relationship: 'child',
        gender: 'female',
        dob: '2016-09-03',
        imageId: 'portrait-mia',
      },
      { _id: 'robert', firstName: 'Robert', lastName: 'Lee', relationship: 'parent', gender: 'male', dob: '1954-02-18' },
    ],
    images: new Map([['portrait-mia', drawChild(320)]]),
    appointments: [
      {
        _id: 'dentist',
        date: inDays(1, 15, 30),
        title: 'Dental check-up',
        providerName: 'Dr. Park',
        providerAddress: '18 West 48th Street, New York',
        providerPhoneNumber: '+1 555 010 0142',
        familyMemberId: 'mia',
        duration: 0.5,
        calendarEventId: null,
      },
      {
        _id: 'annual',
        date: at(addWeeks(today, 3), 9),
        title: 'Annual check-up',
        providerName: 'Dr. Alvarez',
        familyMemberId: null,
        duration: 1,
        calendarEventId: null,
      },
      {
        _id: 'eyes',
        date: at(subMonths(today, 1), 11, 15),
        title: 'Eye test',
        providerName: 'Midtown Eye Care',
        familyMemberId: null,
        duration: 0,
        calendarEventId: null,
      },
    ],
    tasks: [
      {
        _id: 'prescription',
        title: 'Renew the metformin prescription',
        notes: 'Ask for the 90-day pack this time.',
        dueDate: inDays(-2, 12),
        location: 'Pharmacy on 9th Avenue',
        completed: false,
      },
      {
        _id: 'blood-test',
        title: 'Book a blood test',
        notes: 'Nothing to eat for eight hours before.',
        dueDate: inDays(1, 17),
        location: '',
        completed: false,
      },
      {
        _id: 'insurance',
        title: 'Send the insurance form',
        notes: 'Keep a copy.',
        dueDate: inDays(-9, 10),
        location: '',
        completed: true,
      },
    ],
    notes: [
      {
        _id: 'eye-test',
        title: 'Eye test results',
        body: 'No change since last year. The glasses can stay as they are.',
        provider: 'Midtown Eye Care',
        diagnosis: '',
        recommendedTests: '',
        recommendedRx: '',
        recommendedTreatments: '',
        familyMemberId: null,
        updatedAt: at(subMonths(today, 1), 13),
      },
      {
        _id: 'blood-pressure',
        title: 'Blood pressure',
        body: 'Measure every morning for two weeks and write it down.',
        provider: 'Dr. Alvarez',
        diagnosis: 'Slightly raised blood pressure',
        recommendedTests: 'Blood count, kidney values',
        recommendedRx: 'None for now',
        recommendedTreatments: 'Less salt, half an hour of walking a day',
        familyMemberId: '',
        updatedAt: inDays(-12, 10, 20),
      },
      {
        _id: 'teeth',
        title: 'Mia’s teeth',
        body: 'The dentist wants to look at the left molar again in half a year.',
        provider: 'Dr. Park',
        diagnosis: '',
        recommendedTests: '',
        recommendedRx: '',
        recommendedTreatments: 'Fluoride gel once a week',
        familyMemberId: 'mia',
        updatedAt: inDays(-5, 16, 45),
      },
      {
        _id: 'allergies',
        title: 'Dad’s allergies',
        body: 'Penicillin and bee stings. Tell every new doctor.',
        provider: '',
        diagnosis: '',
        recommendedTests: '',
        recommendedRx: '',
        recommendedTreatments: '',
        familyMemberId: 'robert',
        updatedAt: addHours(now, -3).toISOString(),
      },
    ],
  };
}
