import { format } from 'date-fns';

/** The units of a dose. Each code is also the key of its text. */
export enum DosageUnit {
  PILLS = 'P',
  ML = 'ML',
  MG = 'MG',
  G = 'G',
  CC = 'CC',
}

export enum FrequencyUnit {
  TAKE_AS_NEEDED = 'TAN',
  DAY = 'D',
  WEEK = 'W',
}

/** The mark of a dose; null for one that was not taken. */
export enum MedicationEventStatus {
  TAKEN = 'TAKEN',
}

export interface Medication {
  _id: string;
  name: string;
  dosage: number;
  dosageUnits: DosageUnit;
  reminders: MedicationReminders;
  /** The person who takes the medication; absent for the member. */
  familyMemberId?: string;
  active: boolean;
  archived: boolean;
}

export type NewMedication = Omit<Medication, '_id'>;

/** The dose plan, from which the back end makes the doses of each day. */
export interface MedicationReminders {
  /** Absent until the back end has stored it. */
  _id?: string;
  active: boolean;
  /** 0 days for an ongoing plan. */
  duration: { value: number; units: 'D' };
  /** Absent in a broken record. */
  frequency?: Frequency;
  /** The first day; may be empty. */
  startDate: string;
  /** The first day after the plan; empty for an ongoing one. */
  activeUntil: string;
  /** The doses of a day or of a week; none when taken as needed. */
  occurrences: MedicationOccurrence[];
}

/** Reads a plan from the back end, which may lack fields or hold invalid doses. */
export function readPlan(plan: Partial<MedicationReminders>): MedicationReminders {
  const { startDate, activeUntil, duration, occurrences } = plan;
  const today = format(new Date(), 'yyyy-MM-dd');
  return {
    active: true,
    ...plan,
    startDate: startDate ?? '',
    activeUntil: activeUntil ?? '',
    duration: duration ?? { value: 0, units: 'D' },
    occurrences: (occurrences ?? [])
      .filter(dose => !!dose?.time)
      // Some times are stored without a day, such as "08:00".
      .map(({ time, ...dose }) => ({ ...dose, time: /^\d\d:\d\d/.test(time) ? `${today}T${time}` : time })),
  };
}

/** How many doses per day or week. */
export interface Frequency {
  value: number;
  units: FrequencyUnit;
}

export interface MedicationOccurrence {
  /** Counted from Sunday, which is 0, whatever the name says; null in a daily plan. */
  isoDayOfWeek: number | null;
  /** Only the time of day counts. */
  time: string;
}

/** One dose that is due at one time. */
export interface MedicationEvent {
  /** The id of the medication. The id of the dose is `eventId`. */
  _id: string;
  eventId: string;
  name: string;
  dosage?: number;
  dosageUnits: DosageUnit;
  time: string;
  status: MedicationEventStatus | null;
}

export interface MedicationEventList {
  medications: MedicationEvent[];
  /** Months with past doses, as "YYYY-MM". */
  filters: string[];
}

export interface Person {
  /** Null for the member. */
  _id: string | null;
  first_name?: string;
  last_name?: string;
  image_id?: string | null;
}

export interface FamilyMedicationStatus extends Person {
  /** Null for a person without a dose today; absent until today's doses have been counted. */
  status?: { notTaken: number } | null;
}

export interface MedicationsByPerson extends Person {
  /** Null unless the family member was deleted. */
  deleted_at: string | null;
  medications: MedicationSummary[];
}

export interface MedicationSummary {
  _id: string;
  name: string;
  dosage?: number;
  dosageUnits: DosageUnit;
  active?: boolean;
  /** Absent in a broken record. */
  frequency?: Frequency;
}
