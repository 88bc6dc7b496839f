import { inject, Injectable, NgZone } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  concat,
  defer,
  map,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  type OperatorFunction,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { type Answers, sendRequest } from '../store/send-request';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthNotifications } from '../labels/notifications';
import { AuthenticationActions, noAction, SESSION_END } from '../store/authentication.actions';
import { AuthenticationFacade } from '../session/authentication.facade';
import { devicePrint } from '../session/device-print';
import { AuthNavigation } from '../session/navigation';
import { MfaActions } from '../store/mfa.actions';
import { MFA_ERROR_CODES } from './mfa-error-codes';
import { selectEnrolledCredentials, selectMfaAuthenticated, selectMfaLocale } from '../store/mfa.reducer';
import { MfaBypassError, MfaService } from './mfa.service';
import { MfaStoreService } from './mfa-store.service';
import { type ContactDetails, MFA_STATUSES, type MfaStatus, type MfaUser } from '../store/mfa.types';

const CONTACT_METHOD = '/mfa/contact-method';

interface Step<Trigger, Answer> extends Answers<Trigger, Answer> {
  /** What follows from an answer if the member has passed the second factor meanwhile: only its data, but no page and no notice. */
  late?: 'same' | Answers<Trigger, Answer>['success'];
}

/** Takes a member through the second factor: from their status over risk and code to the landing route, or to a lockout. */
@Injectable()
export class MfaEffects {
  private readonly actions$ = inject(Actions);
  private readonly mfa = inject(MfaService);
  private readonly dialogs = inject(MfaStoreService);
  private readonly config = inject(AUTHENTICATION_CONFIG).mfa;
  private readonly authentication = inject(AuthenticationFacade);
  private readonly navigation = inject(AuthNavigation);
  private readonly notifications = inject(AuthNotifications);
  private readonly zone = inject(NgZone);
  private readonly store = inject(Store);
  private readonly locale = this.store.selectSignal(selectMfaLocale);
  private readonly enrolledCredentials = this.store.selectSignal(selectEnrolledCredentials);
  private readonly isPassed = this.store.selectSignal(selectMfaAuthenticated);

  readonly loadUserInfo$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.loadUserInfo),
      this.send({
        request: () => this.userInfo(),
        success: ({ body }) => (body ? [MfaActions.loadUserInfoSuccess(body)] : []),
        late: ({ body }) => (body ? [MfaActions.loadUserInfoOnlySuccess(body)] : []),
        failed: error => {
          if (!(error instanceof MfaBypassError)) this.authentication.mfaForcedLogout();
          return this.failure(error, MfaActions.loadUserInfoFail);
        },
      }),
    ),
  );

  readonly routeByStatus$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.loadUserInfoSuccess),
      map(({ payload: { status } }): Action => {
        switch (status) {
          case 'NOTENROLLED':
            return MfaActions.createUser();
          case 'VERIFIED':
            return MfaActions.analyzeRisks();
          case 'LOCKOUT':
            return MfaActions.handleLockout();
          case 'UNVERIFIED':
            this.navigation.open(this.config.mfaUserUnverifiedLandingUrl);
        }
        return noAction();
      }),
    ),
  );

  readonly loadUserInfoOnly$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.loadUserInfoOnly),
      this.send({
        request: () => this.userInfo(),
        success: ({ body }) => (body ? [MfaActions.loadUserInfoOnlySuccess(body)] : []),
        failed: error => this.failure(error, MfaActions.loadUserInfoOnlyFailure),
      }),
    ),
  );

  readonly createUser$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.createUser),
      this.send({
        request: () => this.mfa.createUser(devicePrint(), this.locale()),
        success: () => [MfaActions.loadUserInfo({ contacts: true })],
        failed: error => this.failure(error, MfaActions.createUserFail),
      }),
    ),
  );

  readonly loadSystemInfo$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.loadSystemInfo),
      this.send({
        request: () => this.mfa.loadSystemInfo(),
        success: ({ body }) => [MfaActions.loadSystemInfoSuccess(body ?? {})],
        late: 'same',
        failed: error => this.failure(error, MfaActions.loadSystemInfoFail),
      }),
    ),
  );

  readonly analyzeRisks$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.analyzeRisks),
      this.send({
        request: () => this.mfa.analyzeRisks(devicePrint()),
        success: response => [MfaActions.analyzeRisksSuccess(response)],
        failed: error => this.failure(error, MfaActions.analyzeRisksFail),
      }),
    ),
  );

  readonly routeByRisk$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.analyzeRisksSuccess),
      switchMap(({ payload: { body } }): ObservableInput<Action> => {
        if (body?.status === 'LOCKOUT') return [MfaActions.handleLockout()];
        switch (body?.riskResult?.actionCode) {
          case 'ALLOW':
            return [MfaActions.mfaAuthSuccessDone()];
          case 'CHALLENGE':
            this.navigation.open(CONTACT_METHOD);
            return [noAction()];
          default:
            return concat([MfaActions.loadSupportRefId()], this.refuse());
        }
      }),
    ),
  );

  readonly challenge$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.challengeMethod),
      this.send({
        request: ({ payload }) => this.mfa.challengeMethod(payload, devicePrint(), false, this.locale()),
        success: (response, { payload }) => {
          if (response?.body?.status === 'LOCKOUT') return [MfaActions.handleLockout()];
          const success = MfaActions.challengeMethodSuccess(response);
          if (!payload.resubmitFlag) return [success];
          return [success, this.notifications.info(this.notifications.text('ENTER_MFA_CODE', 'SEND_NEW_CODE_SUCCESS_MESSAGE'))];
        },
        failed: error => this.failure(error, MfaActions.challengeMethodFail),
      }),
    ),
  );

  readonly authenticate$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.authenticateMethod),
      this.send({
        request: ({ payload }) => this.mfa.authenticateMethod(payload, devicePrint()),
        success: () => [MfaActions.authenticateMethodSuccess()],
        failed: error =>
          errorName(error) === 'LOCKOUT'
            ? [MfaActions.handleLockout(), MfaActions.authenticateMethodFail(error)]
            : this.failure(error, MfaActions.authenticateMethodFail),
      }),
    ),
  );

  readonly finish$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.authenticateMethodSuccess),
      mergeMap(() => [MfaActions.mfaAuthSuccessDone(), MfaActions.loadUserInfoOnly()]),
    ),
  );

  readonly bypass$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.bypass),
      map(() => MfaActions.mfaAuthSuccessDone()),
    ),
  );

  readonly enroll$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.updateUserInfo),
      this.send({
        request: ({ payload: { type, contactDetails } }) =>
          this.mfa.updateUserInfo({ devicePrint: devicePrint(), contactDetails, locale: this.locale(), type }),
        success: (response, { payload: { contactDetails } }) => [this.saved(contactDetails, response?.body)],
        late: 'same',
        failed: error => this.failure(error, MfaActions.updateUserInfoFail),
      }),
    ),
  );

  readonly deleteContact$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.deleteChallengeMethod),
      this.send({
        request: ({ payload: contactDetails }) =>
          this.mfa.updateUserInfo({ devicePrint: devicePrint(), contactDetails, locale: this.locale() }),
        success: (response, { payload: contactDetails }) => [this.saved(contactDetails, response?.body)],
        late: 'same',
        failed: error => this.failure(error, MfaActions.deleteChallengeMethodFail),
      }),
    ),
  );

  readonly continueFromEnrollment$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.continueFromEnrollment),
      this.send({
        request: () => this.userInfo(),
        success: ({ body }) => {
          this.navigation.open(CONTACT_METHOD);
          return body ? [MfaActions.continueFromEnrollmentSuccess(body)] : [];
        },
        late: ({ body }) => (body ? [MfaActions.loadUserInfoOnlySuccess(body)] : []),
        failed: error => this.failure(error, MfaActions.continueFromEnrollmentFail),
      }),
    ),
  );

  readonly lockout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.handleLockout),
      this.send({
        request: () => this.mfa.loadSupportRefId(),
        success: ({ body }) => {
          const incidentId = body?.incidentId ?? '';
          const details = { incidentId, supportUrl: this.dialogs._getSupportUrl(incidentId) };
          if (this.config.defaultLockoutFlow) {
            this.zone.run(() => this.dialogs.handleLockout(details));
            return [MfaActions.initiateDefaultLockoutFlow(details)];
          }
          this.authentication.mfaForcedLogout(this.config.defaultLockoutFlowBackRoute);
          return [MfaActions.mFACustomLockoutHook(details)];
        },
        failed: error => this.failure(error, MfaActions.loadSupportRefIdFail),
      }),
    ),
  );

  readonly askForHelp$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.loadSupportRefId),
      this.send({
        request: () => this.mfa.loadSupportRefId(),
        success: response => {
          this.dialogs.handleContactSupport(response.body?.incidentId ?? '');
          return [MfaActions.loadSupportRefIdSuccess(response)];
        },
        failed: error => this.failure(error, MfaActions.loadSupportRefIdFail),
      }),
    ),
  );

  readonly updateContactsStart$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(MfaActions.startUpdateMFAContactsProcess),
        tap(() => this.zone.run(() => this.dialogs.handleUpdateContactsStart())),
      ),
    { dispatch: false },
  );

  readonly updateContactsFinish$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(MfaActions.finishUpdateMFAContactsProcess),
        tap(() => this.zone.run(() => this.dialogs.handleUpdateContactsFinish())),
      ),
    { dispatch: false },
  );

  private userInfo() {
    return this.mfa.loadUserInfo(devicePrint(), true).pipe(
      tap(({ body }) => {
        // Without a known status, no page would follow, and the member would wait for ever.
        if (!MFA_STATUSES.includes(body?.status as MfaStatus)) throw new TypeError('The answer tells nothing of the member.');
      }),
    );
  }

  /**
   * Like `sendRequest`, but also for requests that are no longer wanted: the member has passed the second factor, or the session
   * has ended.
   */
  private send<Trigger, Answer>({
    request,
    success,
    failed,
    late = () => [],
  }: Step<Trigger, Answer>): OperatorFunction<Trigger, Action> {
    return switchMap(trigger => {
      const wasPassed = this.isPassed();
      const isLate = (): boolean => !wasPassed && this.isPassed();
      return of(trigger).pipe(
        sendRequest({
          // Cancelled when the session ends, since the answer would lead the next member through this one's second factor.
          request: () => defer(() => request(trigger)).pipe(takeUntil(this.actions$.pipe(ofType(...SESSION_END)))),
          success: answer => (isLate() && late !== 'same' ? late : success)(answer, trigger),
          failed: error => (isLate() ? [] : failed(error, trigger)),
        }),
      );
    });
  }

  /** An empty answer means that the contacts were saved as they were sent. */
  private saved(contactDetails: ContactDetails, answer?: MfaUser | null): Action {
    return MfaActions.updateUserInfoSuccess({ contactDetails, enrolledCredentials: this.enrolledCredentials(), ...answer });
  }

  /** Signs the member out once the mail to the support team has been opened. The notice is there for browsers that can't open one. */
  private refuse(): Observable<Action> {
    return this.actions$.pipe(
      ofType(MfaActions.loadSupportRefIdSuccess, MfaActions.loadSupportRefIdFail),
      take(1),
      mergeMap(() => [
        this.notifications.failure(this.notifications.text('MFA_LOCKOUT', 'TITLE')),
        AuthenticationActions.lockoutLogout({}),
      ]),
      takeUntil(this.actions$.pipe(ofType(MfaActions.mfaAuthSuccessDone, ...SESSION_END))),
    );
  }

  private failure(error: unknown, fail: (error: unknown) => Action): Action[] {
    if (error instanceof MfaBypassError) return [MfaActions.bypass(error.data)];
    const text = this.notifications.text('MFA_ERROR', MFA_ERROR_CODES[errorName(error)]);
    return [this.notifications.failure(text ?? 'An error has occurred', error), fail(error)];
  }
}

/** The back end's name for an error. */
function errorName(failure: unknown): string {
  return (failure as { error?: { message?: string } | null } | null)?.error?.message ?? '';
}
