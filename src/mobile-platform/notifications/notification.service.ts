import { inject, Injectable, NgZone } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { LocalNotifications, Phone, PushNotifications, type PushEvent, type PushMessage } from '~/device';
import { filterDefinedValues, unread } from '~/util';
import { concatMap, Subject, Subscription } from 'rxjs';
import { ApiService } from '../api/api.service';
import { MpLoggerService } from '../logger/logger.service';
import { PersonProfileFacadeService } from '../profile/profile.facade';

/** Registers the phone for the member's messages, shows those that arrive while the app is open, and opens what they link to. */
@Injectable({ providedIn: 'root' })
export class NotificationService {
  private readonly api = inject(ApiService);
  private readonly phone = inject(Phone);
  private readonly push = inject(PushNotifications);
  private readonly local = inject(LocalNotifications);
  private readonly profile = inject(PersonProfileFacadeService);
  private readonly nav = inject(NavController);
  private readonly zone = inject(NgZone);
  private readonly logger = inject(MpLoggerService).getInstance('NotificationService');

  private readonly arrived = new Subject<PushMessage>();
  private listeners?: Subscription;
  private nextId = 0;

  /** To be called once, by the root component. A browser gets no messages. */
  init(): void {
    if (!this.phone.isPhoneApp) return;
    // One after another, since each needs an id of its own.
    this.arrived.pipe(concatMap(message => this.show(message))).subscribe();
    this.profile.current$.pipe(filterDefinedValues()).subscribe(() => {
      this.listeners ??= this.listen();
      void this.register();
    });
  }

  removeListeners(): void {
    this.listeners?.unsubscribe();
  }

  /** Called for every profile: the back end learns with whose session the device is signed in now. */
  private async register(): Promise<void> {
    try {
      if (await this.push.askPermission()) this.post(await this.push.register());
      else this.logger.error('Error: push notifications permission not granted');
    } catch (error) {
      this.logger.error(`Error on registration: ${JSON.stringify({ error: (error as Error).message })}`);
    }
  }

  private post(fcmToken: string): void {
    this.logger.debug('Register: ', { fcmToken });
    const answer$ = this.api.post('proxy/plugin/notification/fcm', { fcmToken }, { withCredentials: true });
    answer$.pipe(unread()).subscribe({
      error: (error: Error) => this.logger.error(error.message, error.stack, { error }),
    });
  }

  private listen(): Subscription {
    const listeners = this.push.events$.subscribe({
      next: event => this.zone.run(() => this.handle(event)),
      error: (error: Error) => this.logger.error(error.message, error.stack),
    });
    listeners.add(
      this.local.tapped$.subscribe(notification => {
        this.logger.debug('Local notification', { notification });
        this.open(notification.extra?.link);
      }),
    );
    return listeners;
  }

  private handle({ type, message }: PushEvent): void {
    if (type === 'received') {
      if (message.title) this.arrived.next(message);
    } else {
      this.logger.debug('Outside notification', { notification: message });
      this.open(message.data?.link);
    }
  }

  private async show({ title = '', body = '', data }: PushMessage): Promise<void> {
    try {
      await this.local.schedule({ title, body, id: this.nextId, extra: { link: data?.link } });
      this.nextId++;
    } catch (error) {
      this.logger.error((error as Error).message, (error as Error).stack);
    }
  }

  private open(link?: string): void {
    if (link) void this.zone.run(() => this.nav.navigateForward(link));
  }
}
