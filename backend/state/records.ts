import type { Appointment } from '../../src/data/appointments/appointment';
import type { FamilyMember } from '../../src/data/family-members/family-member';
import type { Medication as AppMedication, MedicationReminders } from '../../src/data/medications/medication';
import type { Note } from '../../src/data/notes/note';
import type { Task } from '../../src/data/tasks/task';
import type { AsJson } from './as-json';

export type { Appointment, FamilyMember, Note, Task };

/** A plan with all fields, some of which are optional in the app. */
export type Reminders = AsJson<Required<MedicationReminders>>;
export type Medication = AsJson<Omit<AppMedication, 'reminders'>> & { reminders: Reminders };

export interface Image {
  type: string;
  bytes: Buffer;
}

/** All that a member keeps in the app. */
export interface Records {
  medications: Medication[];
  /** The doses marked as taken, by their event ids, with the times at which they were due then. */
  taken: Map<string, string>;
  appointments: Appointment[];
  tasks: Task[];
  notes: Note[];
  family: (FamilyMember & { deletedAt?: string })[];
  images: Map<string, Image>;
}

export const noRecords = (): Records => ({
  medications: [],
  taken: new Map(),
  appointments: [],
  tasks: [],
  notes: [],
  family: [],
  images: new Map(),
});
