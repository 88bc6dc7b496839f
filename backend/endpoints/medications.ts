/*
 * Stores medications and works out their doses on request. Doses are not stored: they are computed
 * day by day from the plans, and only the marks of taken ones are kept, in `taken`, keyed by event
 * id. Reading a list goes from the query to a range of days, then to the doses of one person's
 * medications. Because doses are computed from whatever was saved, a plan is checked before it is
 * stored.
 */
import { addDays, endOfMonth, format, isValid, min, parseISO, startOfDay } from 'date-fns';
import { fieldsOf, textOf, type Fields } from '../http/fields';
import { found, member, Refusal, type MemberCall } from '../http/route';
import type { Account } from '../state/account';
import { dosesOn, type Dose } from '../state/doses';
import type { Medication, Reminders } from '../state/records';
import { newId } from '../state/state';

/** Every dose of a person's between two days, both included. */
function dosesBetween(account: Account, familyMemberId: string, first: Date, last: Date): Dose[] {
  const medications = medicationsOf(account, familyMemberId);
  const doses: Dose[] = [];
  // Each day's start is computed anew: where the change to summer time skips midnight, that day begins at one, but those after it don't.
  for (let day = startOfDay(first); day <= last; day = startOfDay(addDays(day, 1))) {
    // The marks are handed over too, so that a taken dose comes out with its status and the time
    // kept for it.
    doses.push(...medications.flatMap(medication => dosesOn(day, medication, account.records.taken)));
  }
  // Comparing as text gives the order in time because the times are ISO strings in the same form.
  return doses.sort((one, other) => one.time.localeCompare(other.time));
}

/**
 * Undefined, null and the empty string all mean the member, so callers may pass any person's
 * `_id`, including the member's null.
 */
const medicationsOf = ({ records }: Account, familyMemberId: string | null) =>
  records.medications.filter(medication => (medication.familyMemberId || '') === (familyMemberId ?? ''));

/** The months in which a person had doses before today, as 'YYYY-MM'. */
function monthsWithDoses(account: Account, familyMemberId: string, today: Date): string[] {
  // The earliest start bounds the search, so its cost grows with the age of the oldest plan.
  const starts = medicationsOf(account, familyMemberId).map(({ reminders }) => parseISO(reminders.startDate));
  if (!starts.length) return [];
  const doses = dosesBetween(account, familyMemberId, min(starts), addDays(today, -1));
  // The doses are sorted and a set keeps the order of insertion, so the months come out from
  // oldest to newest.
  return [...new Set(doses.map(({ time }) => format(parseISO(time), 'yyyy-MM')))];
}

/**
 * The `date` parameter has three forms: left out for today, one or two digits for that many days
 * before today, or a month such as `2024-05`. Only the second can carry the months as filters.
 */
function doseList({ member, query }: MemberCall): { medications: Dose[]; filters: string[] } {
  const today = startOfDay(new Date());
  const person = query['familyMemberId'] ?? '';
  const date = query['date'];
  const between = (first: Date, last: Date) => dosesBetween(member, person, first, last);

  if (!date) return { medications: between(today, today), filters: [] };
  if (/^\d{1,2}$/.test(date)) {
    const filters = query['withFilters'] === 'true' ? monthsWithDoses(member, person, today) : [];
    // On the 15th, `date=7` covers the 8th to the 14th.
    return { medications: between(addDays(today, -Number(date)), addDays(today, -1)), filters };
  }
  // A text like `2024-13` fits the pattern but is no month; it parses to an invalid date, which
  // the next check refuses.
  const month = /^\d{4}-\d{2}$/.test(date) ? parseISO(`${date}-01`) : new Date(NaN);
  if (!isValid(month)) throw new Refusal('MalformedRequest');
  // The current month is cut off at today. For a later month the end then lies before the start,
  // so the list is empty.
  return { medications: between(month, min([endOfMonth(month), today])), filters: [] };
}

/** The member first, then the family. */
const people = ({ profile, records }: Account) => [
  { _id: null, first_name: profile.metadata.firstName, last_name: profile.metadata.lastName, deleted_at: null },
  ...records.family.map(({ _id, firstName, lastName, imageId, deletedAt }) => ({
    _id,
    first_name: firstName,
    last_name: lastName,
    image_id: imageId,
    deleted_at: deletedAt ?? null,
  })),
];

const isDate = (value: unknown) => isValid(parseISO(textOf(value)));

/** Gives the medication that was sent its ids, and refuses one whose doses could not be computed. */
function readMedication(sent: Fields, _id: string, remindersId: string): Medication {
  const reminders = fieldsOf(sent['reminders']) as unknown as Reminders;
  const { startDate, activeUntil, occurrences, frequency } = reminders;
  // An empty end is allowed and means an ongoing plan. `occurrences` must be known to be an array
  // before `every` runs on it, so the order of the checks matters.
  const isPlan =
    isDate(startDate) &&
    (!activeUntil || isDate(activeUntil)) &&
    ['D', 'W', 'TAN'].includes(frequency?.units) &&
    Array.isArray(occurrences) &&
    occurrences.every(occurrence => isDate(fieldsOf(occurrence)['time']));
  if (!textOf(sent['name']) || !isPlan) throw new Refusal('MalformedRequest');
  // The ids come last, so they replace any that the sender put in.
  return { ...(sent as unknown as Medication), _id, reminders: { ...reminders, _id: remindersId } };
}

const medication = ({ member }: MemberCall, id: unknown) => found(member.records.medications.find(({ _id }) => _id === id));

export const medicationRoutes = [
  member.get('/proxy/medication', call => medication(call, call.query['id'])),
  member.post('/proxy/medication', ({ member, body }) => {
    const added = readMedication(body, newId(), newId());
    member.records.medications.push(added);
    return added;
  }),
  // The stored medication is replaced, not merged: one that comes without a person is the member's own.
  member.patch('/proxy/medication', call => {
    const stored = medication(call, call.body['_id']);
    // Both ids are taken from the stored record. Event ids start with the medication's id, so
    // marks on its doses still fit after an edit.
    const changed = readMedication(call.body, stored._id, stored.reminders._id);
    const { medications } = call.member.records;
    medications[medications.indexOf(stored)] = changed;
    return changed;
  }),
  member.delete('/proxy/medication', call => {
    const { medications } = call.member.records;
    // An unknown id must end in `found`: with the -1 that `indexOf` would give, `splice` would
    // remove the last medication.
    medications.splice(medications.indexOf(medication(call, call.query['id'])), 1);
  }),

  member.get('/proxy/medications', doseList),
  member.get('/proxy/medications/list/manage', ({ member }) =>
    people(member).map(person => ({
      ...person,
      medications: medicationsOf(member, person._id).map(({ _id, name, dosage, dosageUnits, active, reminders }) => ({
        _id,
        name,
        dosage,
        dosageUnits,
        active,
        frequency: reminders.frequency,
      })),
    })),
  ),
  member.get('/proxy/medications/status/by-family', ({ member }) => {
    const today = new Date();
    return people(member)
      .filter(person => !person.deleted_at)
      .map(({ deleted_at: _deleted, ...person }) => {
        // First and last are the same moment, but the loop starts from the beginning of that day,
        // so exactly today is covered.
        const doses = dosesBetween(member, person._id ?? '', today, today);
        const notTaken = doses.filter(({ status }) => !status).length;
        // Null tells a person without doses today from one who has taken them all, whose
        // `notTaken` is 0.
        return { ...person, status: doses.length ? { notTaken } : null };
      });
  }),

  member.patch('/proxy/medication-event-status', call => {
    const { taken } = call.member.records;
    const id = call.query['id'] ?? '';
    // An event id such as `a.2024-05-15.0` splits into medication and day, so a medication's id
    // must not contain a dot.
    const [medicationId, day] = id.split('.');
    // An id without a valid day gives no doses, and so counts as not found instead of failing in
    // the computation.
    const doses = isDate(day) ? dosesOn(parseISO(day), medication(call, medicationId), taken) : [];
    const { time } = found(doses.find(dose => dose.eventId === id));
    // The time is stored with the mark, so that a later change of the plan doesn't move a dose
    // already taken.
    if (call.body['status'] === 'TAKEN') taken.set(id, time);
    else if (call.body['status'] === null) taken.delete(id);
    else throw new Refusal('MalformedRequest');
  }),
  member.patch('/proxy/medication-status', call => {
    // Anything but `true` switches the medication off.
    medication(call, call.query['id']).active = call.body['active'] === true;
  }),
];
