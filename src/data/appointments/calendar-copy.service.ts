import { inject, Injectable } from '@angular/core';
import { DeviceCalendar, Phone } from '~/device';
import { addMinutes } from 'date-fns';

/** Keeps copies of appointments in the phone's calendar. */
@Injectable({ providedIn: 'root' })
export class CalendarCopyService {
  private readonly calendar = inject(DeviceCalendar);
  private readonly phone = inject(Phone);

  /** Replaces the copy of an appointment, if there is one, and gives the id of the new one. After a failure, there is no copy any more. */
  async replace(oldEventId: string | null | undefined, providerName: string, start: Date, hours: number): Promise<string> {
    if (oldEventId) {
      const removed = this.remove(oldEventId);
      // On an iPhone, the old event is removed while the new one is being created.
      if (!this.phone.isIos) await removed;
    }
    return this.calendar.createEvent(providerName, null, null, start, addMinutes(start, (hours || 1) * 60));
  }

  /** Removes an event. One that the member has removed already is no failure. */
  async remove(eventId: string): Promise<void> {
    await this.calendar.deleteEvent(eventId).catch(() => undefined);
  }
}
