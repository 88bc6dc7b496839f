import { inject, Injectable } from '@angular/core';
import { Phone } from '~/device';
import { MpLoggerService, SecureStorageService } from '~/mobile-platform';

/** Keys of the secure store under which biometric sign-in keeps its credentials. */
export enum BiometricStorageKey {
  VERIFIED_USERNAME = 'verified_username',
  VERIFIED_PASSWORD = 'verified_password',
  UNVERIFIED_USERNAME = 'unverified_username',
  UNVERIFIED_PASSWORD = 'unverified_password',
  BIOMETRIC_PROCESSING = 'processing',
}

export interface StoredCredentials {
  username: string;
  password: string;
  /** Whether a full sign-in has confirmed these credentials. */
  verified: boolean;
  /** Whether a biometric sign-in was sent and is not confirmed yet. */
  processing: boolean;
}

const NONE: StoredCredentials = { username: '', password: '', verified: false, processing: false };

/**
 * Keeps the credentials for the biometric sign-in. Typed ones are stored as unverified until they have signed the member in
 * fully. A refusal, or a sign-in by other means, removes them.
 */
@Injectable({ providedIn: 'root' })
export class CredentialStoreService {
  private readonly storage = inject(SecureStorageService);
  private readonly logger = inject(MpLoggerService).getInstance('CredentialStoreService');
  private readonly isPhoneApp = inject(Phone).isPhoneApp;

  async getStoredCredentials(): Promise<StoredCredentials> {
    const username = await this.read(BiometricStorageKey.VERIFIED_USERNAME);
    const password = await this.read(BiometricStorageKey.VERIFIED_PASSWORD);
    if (username === undefined || password === undefined) return NONE;
    return { username, password, verified: true, processing: await this.getIsProcessing() };
  }

  /**
   * To be called with `true` when a biometric sign-in is sent. Credentials that were typed before are dropped, since its success
   * doesn't confirm them.
   */
  async setIsProcessing(processing: boolean): Promise<void> {
    if (processing) await this.dropUnverifiedCredentials();
    await this.write(BiometricStorageKey.BIOMETRIC_PROCESSING, String(processing));
  }

  async getIsProcessing(): Promise<boolean> {
    return (await this.read(BiometricStorageKey.BIOMETRIC_PROCESSING)) === 'true';
  }

  async saveUnverifiedCredentials(username: string | null, password: string | null): Promise<void> {
    await this.write(BiometricStorageKey.UNVERIFIED_USERNAME, username ?? '');
    await this.write(BiometricStorageKey.UNVERIFIED_PASSWORD, password ?? '');
  }

  /** To be called after a full sign-in. */
  async markCredentialsAsVerified(): Promise<void> {
    const username = await this.read(BiometricStorageKey.UNVERIFIED_USERNAME);
    const password = await this.read(BiometricStorageKey.UNVERIFIED_PASSWORD);
    if (username !== undefined && password !== undefined) {
      await this.write(BiometricStorageKey.VERIFIED_USERNAME, username);
      await this.write(BiometricStorageKey.VERIFIED_PASSWORD, password);
      await this.dropUnverifiedCredentials();
    }
    await this.setIsProcessing(false);
  }

  async dropUnverifiedCredentials(): Promise<void> {
    await this.write(BiometricStorageKey.UNVERIFIED_USERNAME);
    await this.write(BiometricStorageKey.UNVERIFIED_PASSWORD);
  }

  /** Writes or removes an entry. Browsers have no safe place for secrets, so nothing is stored there. */
  private async write(key: BiometricStorageKey, value?: string): Promise<void> {
    if (!this.isPhoneApp) return;
    try {
      await (value === undefined ? this.storage.remove(key) : this.storage.set(key, value));
    } catch (error) {
      this.logger.error('Failed storing credentials', error);
    }
  }

  /** Undefined for a key that was never written. */
  private read(key: BiometricStorageKey): Promise<string | undefined> {
    return this.storage.get(key).catch(() => undefined);
  }
}
