import { Injectable } from '@angular/core';
import { Capacitor, type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import { NEVER, Observable } from 'rxjs';
import { needsPhone } from './phone';

export interface PushMessage {
  title?: string;
  body?: string;
  data?: { link?: string };
}

/** A message arrived while the app was open, or the member tapped one that arrived before. */
export interface PushEvent {
  type: 'received' | 'tapped';
  message: PushMessage;
}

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
  /** Gives the token by which the push service knows the device. */
  abstract register(): Promise<string>;
}

/** What the app uses of the plug-in. */
interface Messaging {
  requestPermissions(): Promise<{ receive: string }>;
  getToken(): Promise<{ token: string }>;
  addListener(
    event: 'notificationReceived' | 'notificationActionPerformed',
    listener: (event: { notification: PushMessage }) => void,
  ): Promise<PluginListenerHandle>;
}

class PhonePushNotifications implements PushNotifications {
  // Registered by name: the plug-in's package would bring its version for browsers, with the push service's whole library.
  private readonly plugin = registerPlugin<Messaging>('FirebaseMessaging');

  readonly events$ = listening<PushEvent>(next =>
    Promise.all([
      this.plugin.addListener('notificationReceived', ({ notification }) => next({ type: 'received', message: notification })),
      this.plugin.addListener('notificationActionPerformed', ({ notification }) =>
        next({ type: 'tapped', message: notification }),
      ),
    ]),
  );

  async askPermission(): Promise<boolean> {
    return (await this.plugin.requestPermissions()).receive === 'granted';
  }

  async register(): Promise<string> {
    return (await this.plugin.getToken()).token;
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
    // For exact alarms, Android would first send the member to the system settings.
    await plugin.schedule({ notifications: [{ ...notification, isExactNotification: false }] });
  }
}

function listening<T>(listen: (next: (event: T) => void) => Promise<PluginListenerHandle[]>): Observable<T> {
  return new Observable(subscriber => {
    const listeners = listen(event => subscriber.next(event));
    listeners.catch((error: unknown) => subscriber.error(error));
    return () => listeners.then(handles => handles.forEach(handle => void handle.remove()));
  });
}
