import { Injectable } from '@angular/core';
import { Capacitor, type PluginListenerHandle } from '@capacitor/core';
import { NEVER, Observable } from 'rxjs';
import { needsPhone } from './phone';

export interface PushMessage {
  title?: string;
  body?: string;
  data?: { link?: string };
}

export type PushEvent =
  | { type: 'registered'; token: string }
  | { type: 'not-registered'; error: unknown }
  /** A message arrived while the app was open, or the member tapped one that arrived before. */
  | { type: 'received' | 'tapped'; message: PushMessage };

/** Messages that the back end pushes to the phone. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (Capacitor.isNativePlatform() ? new PhonePushNotifications() : new NoPushNotifications()),
})
export abstract class PushNotifications {
  /** Listens for as long as somebody is subscribed. */
  abstract readonly events$: Observable<PushEvent>;
  /** True when the member lets the app receive messages. */
  abstract askPermission(): Promise<boolean>;
  /** Asks the push service for the device's token, which comes as an event. */
  abstract register(): Promise<void>;
}

class PhonePushNotifications implements PushNotifications {
  readonly events$ = listening<PushEvent>(async next => {
    const { PushNotifications: plugin } = await import('@capacitor/push-notifications');
    return Promise.all([
      plugin.addListener('registration', ({ value }) => next({ type: 'registered', token: value })),
      plugin.addListener('registrationError', error => next({ type: 'not-registered', error })),
      plugin.addListener('pushNotificationReceived', message => next({ type: 'received', message })),
      plugin.addListener('pushNotificationActionPerformed', ({ notification }) =>
        next({ type: 'tapped', message: notification }),
      ),
    ]);
  });

  async askPermission(): Promise<boolean> {
    const { PushNotifications: plugin } = await import('@capacitor/push-notifications');
    return (await plugin.requestPermissions()).receive === 'granted';
  }

  async register(): Promise<void> {
    const { PushNotifications: plugin } = await import('@capacitor/push-notifications');
    await plugin.register();
  }
}

class NoPushNotifications implements PushNotifications {
  readonly events$ = NEVER;
  askPermission = () => Promise.resolve(false);
  register = () => needsPhone('Push messages');
}

export interface LocalNotification {
  id: number;
  title: string;
  body: string;
  extra: { link?: string };
}

/** Notifications that the app itself shows. */
@Injectable({ providedIn: 'root' })
export class LocalNotifications {
  /** What the member tapped; listens for as long as somebody is subscribed. */
  readonly tapped$ = listening<Partial<LocalNotification>>(async next => {
    const { LocalNotifications: plugin } = await import('@capacitor/local-notifications');
    return [await plugin.addListener('localNotificationActionPerformed', ({ notification }) => next(notification))];
  });

  async schedule(notification: LocalNotification): Promise<void> {
    const { LocalNotifications: plugin } = await import('@capacitor/local-notifications');
    await plugin.schedule({ notifications: [notification] });
  }
}

function listening<T>(listen: (next: (event: T) => void) => Promise<PluginListenerHandle[]>): Observable<T> {
  return new Observable(subscriber => {
    const listeners = listen(event => subscriber.next(event));
    listeners.catch((error: unknown) => subscriber.error(error));
    return () => listeners.then(handles => handles.forEach(handle => void handle.remove()));
  });
}
