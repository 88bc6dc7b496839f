import { format, isBefore, parseISO, set, startOfDay } from 'date-fns';
import type { MedicationEvent } from '../../src/data/medications/medication';
import type { AsJson } from './as-json';
import type { Medication, Records } from './records';

export type Dose = AsJson<MedicationEvent>;

/** The id of a dose. It follows from the plan, so that a dose stays marked after every reload, and needs no encoding in an address. */
const eventId = (medicationId: string, day: Date, position: number) => `${medicationId}.${format(day, 'yyyy-MM-dd')}.${position}`;

/** The doses that a medication's plan sets for a day. `day` is the first moment of that day. */
export function dosesOn(day: Date, medication: Medication, taken: Records['taken']): Dose[] {
  const { _id, name, dosage, dosageUnits, active, archived, reminders } = medication;
  const { startDate, activeUntil, frequency, occurrences } = reminders;
  const hasBegun = !isBefore(day, startOfDay(parseISO(startDate)));
  const isOver = !!activeUntil && !isBefore(day, startOfDay(parseISO(activeUntil)));
  if (!active || archived || !hasBegun || isOver || frequency.units === 'TAN') return [];

  return occurrences.flatMap(({ isoDayOfWeek, time }, position) => {
    if (frequency.units === 'W' && isoDayOfWeek !== day.getDay()) return [];
    // Only the time of day counts here, whatever day is stored with it.
    const at = parseISO(time);
    const due = set(day, { hours: at.getHours(), minutes: at.getMinutes(), seconds: at.getSeconds() });
    const id = eventId(_id, day, position);
    // A dose that was taken keeps its time, even if the plan has changed since.
    const takenAt = taken.get(id);
    const status = takenAt ? 'TAKEN' : null;
    return [{ _id, eventId: id, name, dosage, dosageUnits, time: takenAt ?? due.toISOString(), status }];
  });
}
