import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { filter, map, merge, switchMap, take, tap } from 'rxjs';
import { AuthenticationActions, AuthenticationService, MfaActions, OssoActions } from '~/auth/core';
import {
  I18nFacadeService,
  LoaderService,
  PersonProfileActions,
  PluginsFacadeService,
  reloadContentPage,
  SessionActions,
} from '~/mobile-platform';
import { AuthPackageLabelsService } from './auth-package-labels.service';
import { CredentialStoreService } from './credential-store.service';

/** The consequences that signing in and out have in the rest of the app. */
@Injectable()
export class AppAuthEffects {
  private readonly actions$ = inject(Actions);
  private readonly session = inject(AuthenticationService);
  private readonly loader = inject(LoaderService);
  private readonly plugins = inject(PluginsFacadeService);
  private readonly credentials = inject(CredentialStoreService);
  private readonly labels = inject(AuthPackageLabelsService);
  private readonly i18n = inject(I18nFacadeService);

  readonly hideLoader$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(
          AuthenticationActions.failureNotification,
          AuthenticationActions.successNotification,
          AuthenticationActions.logoutFinish,
          OssoActions.federatedOnlyLoginFailed,
          MfaActions.initiateDefaultLockoutFlow,
          MfaActions.loadSupportRefIdSuccess,
          MfaActions.challengeMethodSuccess,
          OssoActions.registerANewUserSuccess,
          OssoActions.registerANewUserFailed,
          OssoActions.sendExpiredPasswordEmailSuccess,
          OssoActions.validateRegistrationIDSuccess,
          OssoActions.validateRegistrationIDFailed,
          PersonProfileActions.loadCurrentFailed,
          // The end of a session cancels its requests, so that no answer would take the loader down.
          SessionActions.signedOut,
        ),
        tap(() => void this.loader.hide()),
      ),
    { dispatch: false },
  );

  readonly holdLoader$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(
          MfaActions.challengeMethod,
          MfaActions.authenticateMethod,
          OssoActions.registerANewUser,
          // Their pages are empty until the answer comes.
          OssoActions.sendExpiredPasswordEmail,
          OssoActions.validateResetPasswordID,
          OssoActions.validateRegistrationID,
        ),
        tap(() => void this.loader.hold()),
      ),
    { dispatch: false },
  );

  /**
   * Signing in on a desktop leaves the page, so the texts that the login page had set are lost and have to be set again. A mailed
   * link or a refused password leads to other pages of the sign-in at once: members who have chosen a language get its texts there.
   */
  readonly translate$ = createEffect(
    () =>
      merge(
        this.i18n.currentLanguage$.pipe(
          take(1),
          filter(language => language !== this.i18n.defaultLanguage),
        ),
        this.actions$.pipe(ofType(AuthenticationActions.loginSuccess)),
      ).pipe(
        switchMap(() => this.i18n.isReady$.pipe(filter(Boolean), take(1))),
        tap(() => this.labels.updateAuthPackageLabels()),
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

  readonly forgetMember$ = createEffect(() =>
    this.session.ended$.pipe(map(({ by }) => SessionActions.signedOut({ byMember: by === 'member' }))),
  );

  /** Drops the typed credentials when they did not sign anybody in. */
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
