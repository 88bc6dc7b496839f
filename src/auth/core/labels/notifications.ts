import { inject, Injectable } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthenticationActions } from '../session/authentication.actions';
import { selectAuthLabels } from '../session/authentication.reducer';
import { AuthToastActions } from './toast.actions';

/** Makes the actions that tell the member something: notices for the host, or toasts of the library's own. */
@Injectable({ providedIn: 'root' })
export class AuthNotifications {
  private readonly forHost = inject(AUTHENTICATION_CONFIG).common.customNotifications;
  private readonly labels = inject(Store).selectSignal(selectAuthLabels);

  success(message: string | undefined): Action {
    return this.forHost ? AuthenticationActions.successNotification({ message }) : AuthToastActions.success({ message });
  }

  failure(message: string | undefined): Action {
    return this.forHost ? AuthenticationActions.failureNotification({ message }) : AuthToastActions.error({ message });
  }

  info(message: string | undefined): Action {
    return this.forHost ? AuthenticationActions.successNotification({ message }) : AuthToastActions.message({ message });
  }

  /** The text of a label as it stands now. */
  text(group: string, key: string): string | undefined {
    return this.labels()[group]?.[key];
  }
}
