import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { map, tap } from 'rxjs';
import { AuthenticationActions, OssoActions } from '~/auth/core';
import { LoaderService, PersonProfileActions, PluginsFacadeService, reloadContentPage, SessionActions } from '~/mobile-platform';
import { CredentialStoreService } from './credential-store.service';

/** What sign-in and sign-out change in the rest of the app. */
@Injectable()
export class AppAuthEffects {
  private readonly actions$ = inject(Actions);
  private readonly loader = inject(LoaderService);
  private readonly plugins = inject(PluginsFacadeService);
  private readonly credentials = inject(CredentialStoreService);

  readonly hideLoader$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(
          AuthenticationActions.failureNotification,
          AuthenticationActions.successNotification,
          AuthenticationActions.logoutFinish,
          OssoActions.federatedOnlyLoginFailed,
        ),
        tap(() => void this.loader.hide()),
      ),
    { dispatch: false },
  );

  readonly reloadPages$ = createEffect(() =>
    this.actions$.pipe(
      ofType(PersonProfileActions.loadCurrent),
      map(() => {
        this.plugins.loadStatus();
        return reloadContentPage();
      }),
    ),
  );

  /** A timeout is not among them: the screen stays until the member goes on, and must not turn into one without medications. */
  readonly forgetMember$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AuthenticationActions.logout,
        AuthenticationActions.lockoutLogout,
        AuthenticationActions.sessionTimeoutLogout,
        AuthenticationActions.singleLogoutSuccess,
      ),
      map(() => SessionActions.signedOut()),
    ),
  );

  /** The pair that was typed did not sign anybody in. */
  readonly dropCredentials$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(
          AuthenticationActions.loginFailed,
          OssoActions.inAppBrandedLockoutRedirect,
          OssoActions.inAppBrandedPasswordExpiredRedirect,
          OssoActions.checkFederatedUserSuccess,
        ),
        tap(() => void this.credentials.dropUnverifiedCredentials()),
      ),
    { dispatch: false },
  );
}
