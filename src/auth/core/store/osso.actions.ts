import type { HttpResponse } from '@angular/common/http';
import { createAction, createActionGroup, emptyProps } from '@ngrx/store';
import type { AuthFailure } from './send-request';
import { payload } from './payload';
import type { LoginFormValue, OssoProfile, RegistrationPrefill, RegistrationRecord, ResetPasswordRequest } from './osso.types';

/** Single sign-on: finding the right sign-in page, registration, passwords and the profile kept there. */
export const OssoActions = {
  ...createActionGroup({
    source: 'OSSO',
    events: {
      'Check Federated User': payload<string>(),
      'Check Federated User Success': payload<HttpResponse<unknown>>(),
      'Check Federated User Failed': payload<AuthFailure | undefined>(),
      'Federated Only Login': payload<string>(),
      'Federated Only Login Failed': emptyProps(),
      'Set Branded User': emptyProps(),
      'Reset user type': emptyProps(),
      'Create and Set Email Token': payload<string>(),
      'Create and Set Email Token Success': payload<string | undefined>(),
      'Create and Set Email Token Failed': payload<AuthFailure>(),
      'Dev Mode Login': payload<string>(),
      'Dev Mode Login Success': payload<HttpResponse<unknown>>(),
      'Dev Mode Login Failed': payload<AuthFailure>(),
      /** The host has signed the member in by other means and hands over the session token. */
      'Bypass Login': payload<string>(),

      'Validate registration email is unique': payload<string>(),
      'Validate registration email is unique Success': emptyProps(),
      'Validate registration email is unique Failed': payload<AuthFailure>(),
      'Reset validate registration email check': emptyProps(),
      'Register a new user': payload<RegistrationRecord>(),
      'Register a new user Success': emptyProps(),
      'Register a new user Failed': payload<AuthFailure>(),
      'Reset Register User Stage': emptyProps(),
      'Validate registration ID': payload<string>(),
      'Validate registration ID Success': emptyProps(),
      'Validate registration ID Failed': payload<AuthFailure>(),
      'Enter prefilled registration flow': payload<RegistrationPrefill>(),
      'Route to registration page with prefill data': payload<RegistrationPrefill | undefined>(),

      'Send Forgot Password Email': payload<string>(),
      'Send Forgot Password Email Success': emptyProps(),
      'Send Forgot Password Email Failed': payload<AuthFailure>(),
      'Reset Forgot Password Stage': emptyProps(),
      'Send Expired Password Email': emptyProps(),
      'Send Expired Password Email Success': emptyProps(),
      'Send Expired Password Email Failed': payload<AuthFailure>(),
      'Validate reset password ID': payload<string>(),
      'Validate reset password ID Success': payload<string>(),
      'Validate reset password ID Failed': payload<AuthFailure>(),
      'Reset Password': payload<ResetPasswordRequest>(),
      'Reset Password Success': emptyProps(),
      'Reset Password Failed': payload<AuthFailure>(),
      'Reset Reset Password Stage': emptyProps(),

      'Go to Profile': emptyProps(),
      'Get Profile': emptyProps(),
      'Get Profile Success': payload<OssoProfile>(),
      'Get Profile Failed': payload<AuthFailure>(),
      'Update Profile': payload<OssoProfile>(),
      'Update Profile Success': emptyProps(),
      'Update Profile Failed': payload<AuthFailure>(),
      'User profile reset password': payload<string>(),
      'User profile reset password success': emptyProps(),
      'User profile reset password failed': payload<AuthFailure>(),
    },
  }),
  inAppBrandedLogin: createAction('[OSSO] In-App Branded Login', payload<{ loginUrl: string; loginForm: LoginFormValue }>()),
  /** The payload is the address that holds the tokens. */
  inAppLoginSuccess: createAction('[OSSO] In-App Login success', payload<string>()),
  /** The payload is the address that holds the error code. */
  inAppBrandedLoginFailed: createAction('[OSSO] In-App Branded Login failed', payload<string>()),
  inAppBrandedLockoutRedirect: createAction('[OSSO] In-App Branded Lockout Redirect'),
  inAppBrandedPasswordExpiredRedirect: createAction('[OSSO] In-App Branded Password Expired Redirect'),
};
