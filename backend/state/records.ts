export interface Reminders {
  _id: string;
  active: boolean;
  startDate: string;
  /** The first day after the plan; empty while it is ongoing. */
  activeUntil: string;
  duration: { value: number; units: 'D' };
  /** Every day, on days of the week, or as needed. */
  frequency: { value: number; units: 'D' | 'W' | 'TAN' };
  occurrences: { isoDayOfWeek: number | null; time: string }[];
}

export interface Medication {
  _id: string;
  name: string;
  dosage: number;
  dosageUnits: 'P' | 'ML' | 'MG' | 'G' | 'CC';
  /** Absent for the member's own. */
  familyMemberId?: string;
  active: boolean;
  archived: boolean;
  reminders: Reminders;
}

export interface Appointment {
  _id: string;
  date: string;
  title: string;
  providerName: string;
  providerAddress?: string;
  providerPhoneNumber?: string;
  familyMemberId: string | null;
  /** In hours. */
  duration: number;
  calendarEventId?: string | null;
}

export interface Task {
  _id: string;
  title: string;
  notes: string;
  dueDate: string;
  location: string;
  completed: boolean;
}

export interface Note {
  _id: string;
  title: string;
  body: string;
  provider: string;
  diagnosis: string;
  recommendedTests: string;
  recommendedRx: string;
  recommendedTreatments: string;
  familyMemberId: string | null;
  updatedAt: string;
}

export interface FamilyMember {
  _id: string;
  firstName: string;
  lastName: string;
  relationship: string;
  gender: string;
  dob: string;
  imageId?: string;
}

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
