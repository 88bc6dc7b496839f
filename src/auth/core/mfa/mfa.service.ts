import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { unread } from '~/util';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthHttpClient } from '../http/auth-http-client';
import type { AuthResponse } from '../store/auth-response';
import type {
  ChallengeRequest,
  CodeRequest,
  ContactDetails,
  ContactUpdate,
  MfaStatus,
  MfaSystemInfo,
  MfaUser,
  PhoneCheck,
  RiskAnswer,
} from '../store/mfa.types';

/** Thrown when the back end lets the member in without a second factor. */
export class MfaBypassError {
  constructor(readonly data: AuthResponse<unknown>) {}
}

type Answer<T> = Observable<AuthResponse<T>>;
/** Null for a plain "OK". */
type Optional<T = unknown> = Observable<AuthResponse<T> | null>;

/** Sends the requests of the second factor to the back end. */
@Injectable({ providedIn: 'root' })
export class MfaService {
  private readonly http = inject(AuthHttpClient);
  private readonly address = `${inject(AUTHENTICATION_CONFIG).common.apiUrl}/mfa`;

  createUser(devicePrint: string, locale?: string): Optional {
    return this.ask('/create-user', { devicePrint, locale }).pipe(unread());
  }

  resetUser(devicePrint: string): Answer<unknown> {
    return this.ask('/reset-user', { includeUserData: true, devicePrint });
  }

  loadUserInfo(devicePrint: string, showContacts: boolean): Answer<MfaUser> {
    return this.ask('/user-info', { devicePrint, showContacts });
  }

  updateUserInfo(update: {
    devicePrint: string;
    contactDetails: ContactDetails;
    locale?: string;
    type?: ContactUpdate['type'];
  }): Optional<MfaUser> {
    return this.ask<MfaUser>('/update-user-and-enroll', update).pipe(unread());
  }

  analyzeRisks(devicePrint: string): Answer<RiskAnswer> {
    return this.ask('/analyze', { devicePrint });
  }

  loadSystemInfo(): Answer<MfaSystemInfo> {
    return this.ask('/system-info', {});
  }

  challengeMethod(
    { label, type }: ChallengeRequest,
    devicePrint: string,
    enroll: boolean,
    locale?: string,
  ): Optional<{ status?: MfaStatus }> {
    const request = { contactDetailsLabel: label, devicePrint, type, enroll, locale };
    return this.ask<{ status?: MfaStatus }>('/challenge', request).pipe(unread());
  }

  authenticateMethod({ code, type }: CodeRequest, devicePrint: string): Optional {
    return this.ask('/authenticate', { authenticationToken: code, devicePrint, type }).pipe(unread());
  }

  loadSupportRefId(): Answer<{ incidentId: string }> {
    return this.ask('/create-support-incident', {});
  }

  validatePhoneNumber(phoneNumber: string): Answer<PhoneCheck> {
    return this.http.post(`${this.address}/validate-phone-number`, { phoneNumber }, { withCredentials: true });
  }

  private ask<T>(path: string, body: object): Answer<T> {
    return this.http.post<T & { __bypass?: boolean }>(this.address + path, body, { withCredentials: true }).pipe(
      map(response => {
        if (response.body?.__bypass === true) throw new MfaBypassError(response);
        return response;
      }),
    );
  }
}
