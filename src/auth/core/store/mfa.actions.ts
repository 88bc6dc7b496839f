import { createActionGroup, emptyProps } from '@ngrx/store';
import { mapValues } from 'es-toolkit';
import type { LockoutDetails } from '../config/tokens';
import type { AuthResponse } from './auth-response';
import { payload } from './payload';
import type {
  ChallengeRequest,
  CodeRequest,
  ContactDetails,
  ContactUpdate,
  MfaSystemInfo,
  MfaUser,
  RiskAnswer,
} from './mfa.types';

/** The second factor: contacts, codes, risk and lockout. */
export const MfaActions = createActionGroup({
  source: 'MFA',
  events: {
    /** The payload is the device print of the sign-in or session check that asks. */
    'Load User Info': payload<string | { contacts: true }>(),
    'Load User Info Success': payload<MfaUser>(),
    'Load User Info Fail': payload<unknown>(),
    'Load User Info only': emptyProps(),
    'Load User Info only success': payload<MfaUser>(),
    'Load User Info only failure ': payload<unknown>(),
    'Create User': emptyProps(),
    'Create User Success': emptyProps(),
    'Create User Fail': payload<unknown>(),
    'Update User Info': payload<ContactUpdate>(),
    'Update User Info Success': payload<Pick<MfaUser, 'contactDetails' | 'enrolledCredentials'>>(),
    'Update User Info Fail': payload<unknown>(),
    /** The payload is the set of contacts that remain. */
    'Delete Challenge Method': payload<ContactDetails>(),
    'Delete Challenge Method Success': emptyProps(),
    'Delete Challenge Method Fail': payload<unknown>(),
    'Load System Info': emptyProps(),
    'Load System Info Success': payload<MfaSystemInfo>(),
    'Load System Info Fail': payload<unknown>(),
    'Analyze Risks': emptyProps(),
    'Analyze Risks Success': payload<AuthResponse<RiskAnswer>>(),
    'Analyze Risks Fail': payload<unknown>(),
    'Challenge Method': payload<ChallengeRequest>(),
    'Challenge Method Success': payload<AuthResponse<unknown> | null>(),
    'Challenge Method Fail': payload<unknown>(),
    'Authenticate Method': payload<CodeRequest>(),
    'Authenticate Method Success': emptyProps(),
    'Authenticate Method Fail': payload<unknown>(),
    'Load Support Ref id': emptyProps(),
    'Load Support Ref id Success': payload<AuthResponse<unknown>>(),
    'Load Support Ref id Fail': payload<unknown>(),
    Bypass: payload<AuthResponse<unknown>>(),
    'Clear All Data': emptyProps(),
    'Continue from enrollment': emptyProps(),
    'Continue from enrollment Success': payload<MfaUser>(),
    'Continue from enrollment Fail': payload<unknown>(),
    'Handle Lockout': emptyProps(),
    'Initiate Default Lockout Flow': payload<LockoutDetails>(),
    'MFA Custom Lockout Hook': payload<LockoutDetails>(),
    'Mfa Auth Success Done': emptyProps(),
    'Start Update MFA Contacts Process': emptyProps(),
    'Finish Update MFA Contacts Process': emptyProps(),
    'Set Locale': payload<string>(),
  },
});

/** After these, no screen follows. A sign-in that has not reached a screen of the second factor by then can't go on. */
export const DEAD_ENDS = [MfaActions.createUserFail, MfaActions.analyzeRisksFail, MfaActions.loadSupportRefIdFail] as const;

/** The types of these actions, under the same names. */
export const MfaActionTypes = /* @__PURE__ */ mapValues(MfaActions, ({ type }) => type);
