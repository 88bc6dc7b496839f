/*
 * Puts the stored profile behind one injectable service: reading is a stream from the store, and
 * each method only dispatches an action. A call hands back neither a result nor a failure, so
 * callers have to watch the state.
 */
import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { OssoActions } from '../store/osso.actions';
import { selectUserProfile } from '../store/osso.reducer';
import type { OssoProfile } from '../store/osso.types';

/** The profile that single sign-on keeps of a member. */
@Injectable({ providedIn: 'root' })
export class UserProfileFacade {
  private readonly store = inject(Store);

  readonly userProfile$ = this.store.select(selectUserProfile);

  getAuthProfile(): void {
    this.store.dispatch(OssoActions.getProfile());
  }

  updateOssoProfile(profile: OssoProfile): void {
    this.store.dispatch(OssoActions.updateProfile(profile));
  }

  resetUserProfilePassword(username: string): void {
    this.store.dispatch(OssoActions.userProfileResetPassword(username));
  }
}
