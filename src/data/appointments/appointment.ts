export interface Appointment {
  _id: string;
  /** Start, as an instant in UTC with milliseconds. */
  date: string;
  /** Reason of the visit. */
  title: string;
  providerName: string;
  providerAddress?: string;
  providerPhoneNumber?: string;
  /** The person whom the appointment is for; null for the member. */
  familyMemberId: string | null;
  /** The length in hours; 0 when none was chosen. */
  duration: number;
  /** The copy in the phone's calendar. */
  calendarEventId?: string | null;
}

export type NewAppointment = Omit<Appointment, '_id'>;
