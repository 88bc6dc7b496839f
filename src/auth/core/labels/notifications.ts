import { inject, Injectable } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { MAINTENANCE_ERROR } from '~/util';
import { AUTHENTICATION_CONFIG, TEXTS_READY } from '../config/tokens';
import { AuthenticationActions } from '../store/authentication.actions';
import { selectAuthLabels } from '../store/authentication.reducer';
import { AuthToastActions } from './toast.actions';

/** Creates the actions that notify the member: notices for the host, or toasts of the library's own. */
@Injectable({ providedIn: 'root' })
export class AuthNotifications {
  private readonly forHost = inject(AUTHENTICATION_CONFIG).common.customNotifications;
  private readonly labels = inject(Store).selectSignal(selectAuthLabels);

  /** To be awaited by the notices that may come while the app still starts. */
  readonly textsReady$ = inject(TEXTS_READY);

  success(message: string | undefined): Action {
    return this.forHost ? AuthenticationActions.successNotification({ message }) : AuthToastActions.success({ message });
  }

  /** `error` is the cause. An outage needs no text, since the maintenance overlay shows it, and so is passed on as it is. */
  failure(text: string | undefined, error?: unknown): Action {
    const message = error === MAINTENANCE_ERROR ? MAINTENANCE_ERROR : text;
    return this.forHost ? AuthenticationActions.failureNotification({ message }) : AuthToastActions.error({ message });
  }

  info(message: string | undefined): Action {
    return this.forHost ? AuthenticationActions.successNotification({ message }) : AuthToastActions.message({ message });
  }

  /** The present text of a label. */
  text(group: string, key: string): string | undefined {
    return this.labels()[group]?.[key];
  }
}
