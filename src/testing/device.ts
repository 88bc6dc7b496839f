import type { Provider } from '@angular/core';
import {
  DeviceCalendar,
  LocalNotifications,
  Phone,
  PushNotifications,
  SecureStorage,
  type LocalNotification,
  type PushEvent,
} from '~/device';
import { Subject } from 'rxjs';

/** A phone for tests. The test takes its `providers`, and then reads and sets what happens on the phone. */
export class FakePhone implements Phone {
  readonly isPhoneApp = true;
  isIos = false;
  readonly secrets = new Map<string, string>();
  /** Events in its calendar, by id. */
  readonly events = new Map<string, { title: string; start: Date; end: Date }>();
  refusesEvents = false;
  readonly pushed = new Subject<PushEvent>();
  readonly tapped = new Subject<Partial<LocalNotification>>();
  readonly shown: LocalNotification[] = [];
  mayReceive = true;
  /** The token of this phone at the push service; undefined where the service refuses to register it. */
  pushToken?: string = 'device';

  readonly providers: Provider[] = [
    { provide: Phone, useValue: this },
    { provide: SecureStorage, useValue: this.secureStorage() },
    { provide: DeviceCalendar, useValue: this.calendar() },
    { provide: PushNotifications, useValue: this.push() },
    {
      provide: LocalNotifications,
      useValue: {
        tapped$: this.tapped,
        schedule: async notification => void this.shown.push(notification),
      } satisfies LocalNotifications,
    },
  ];

  private lastEvent = 0;

  private secureStorage(): SecureStorage {
    const store = {
      get: async (key: string) => {
        const value = this.secrets.get(key);
        if (value === undefined) throw new Error('nothing stored');
        return value;
      },
      set: async (key: string, value: string) => void this.secrets.set(key, value),
      remove: async (key: string) => void this.secrets.delete(key),
    };
    return { open: async () => store };
  }

  private calendar(): DeviceCalendar {
    return {
      createEvent: async (title, _location, _notes, start, end) => {
        if (this.refusesEvents) throw new Error('no access');
        const id = `event-${++this.lastEvent}`;
        this.events.set(id, { title, start, end });
        return id;
      },
      deleteEvent: async id => {
        if (!this.events.delete(id)) throw new Error('no such event');
      },
    };
  }

  private push(): PushNotifications {
    return {
      events$: this.pushed,
      askPermission: async () => this.mayReceive,
      register: async () => {
        if (!this.pushToken) throw new Error('no service');
        return this.pushToken;
      },
    };
  }
}

/** Presses the back button of the phone. The handler with the highest priority is called first, and may call the next one. */
export function pressPhoneBack(): void {
  const handlers: { priority: number; handle: (next: () => void) => void }[] = [];
  const register = (priority: number, handle: (next: () => void) => void): void => void handlers.push({ priority, handle });
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  handlers.sort((one, other) => other.priority - one.priority);
  const next = (): void => handlers.shift()?.handle(next);
  next();
}
