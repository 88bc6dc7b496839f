import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { needsPhone } from './phone';

/** The calendar app of the phone. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (Capacitor.isNativePlatform() ? new PhoneCalendar() : new NoCalendar()),
})
export abstract class DeviceCalendar {
  /** Writes an event and gives its id. */
  abstract createEvent(title: string, location: string | null, notes: string | null, start: Date, end: Date): Promise<string>;
  abstract deleteEvent(id: string): Promise<void>;
}

class PhoneCalendar implements DeviceCalendar {
  async createEvent(title: string, location: string | null, notes: string | null, start: Date, end: Date): Promise<string> {
    const { CapacitorCalendar: calendar } = await import('@ebarooni/capacitor-calendar');
    // An event can be deleted again only with full access.
    await calendar.requestFullCalendarAccess();
    const { id } = await calendar.createEvent({
      title,
      location: location ?? undefined,
      description: notes ?? undefined,
      startDate: start.getTime(),
      endDate: end.getTime(),
    });
    if (!id) throw new Error('The calendar gave no id for the event.');
    return id;
  }

  async deleteEvent(id: string): Promise<void> {
    const { CapacitorCalendar: calendar } = await import('@ebarooni/capacitor-calendar');
    await calendar.deleteEvent({ id });
  }
}

class NoCalendar implements DeviceCalendar {
  createEvent = () => needsPhone('The calendar');
  deleteEvent = () => needsPhone('The calendar');
}
