import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { needsPhone } from './phone';

/** Why a biometric sign-in failed. */
export enum BiometricErrorCode {
  UNKNOWN_ERROR = -100,
  UNAVAILABLE = -101,
  AUTHENTICATION_FAILED = -102,
  SDK_NOT_SUPPORTED = -103,
  HARDWARE_NOT_SUPPORTED = -104,
  PERMISSION_NOT_GRANTED = -105,
  NOT_ENROLLED = -106,
  INTERNAL_PLUGIN_ERROR = -107,
  DISMISSED = -108,
  PIN_OR_PATTERN_DISMISSED = -109,
  SCREEN_GUARD_UNSECURED = -110,
  LOCKED_OUT = -111,
  LOCKED_OUT_PERMANENT = -112,
  ANDROID_FACE_RECOGNITION_FAILED = 3,
  /** A code of the app's own: no credentials are stored that a sign-in has confirmed. */
  NOT_VERIFIED = -9999,
}

const codes: Record<string, BiometricErrorCode | undefined> = {
  appCancel: BiometricErrorCode.DISMISSED,
  systemCancel: BiometricErrorCode.DISMISSED,
  userCancel: BiometricErrorCode.DISMISSED,
  userFallback: BiometricErrorCode.PIN_OR_PATTERN_DISMISSED,
  authenticationFailed: BiometricErrorCode.AUTHENTICATION_FAILED,
  invalidContext: BiometricErrorCode.INTERNAL_PLUGIN_ERROR,
  notInteractive: BiometricErrorCode.INTERNAL_PLUGIN_ERROR,
  passcodeNotSet: BiometricErrorCode.SCREEN_GUARD_UNSECURED,
  noDeviceCredential: BiometricErrorCode.SCREEN_GUARD_UNSECURED,
  biometryLockout: BiometricErrorCode.LOCKED_OUT,
  biometryNotAvailable: BiometricErrorCode.UNAVAILABLE,
  biometryNotEnrolled: BiometricErrorCode.NOT_ENROLLED,
};

export class BiometricError extends Error {
  constructor(
    message: string,
    readonly code: BiometricErrorCode,
  ) {
    super(message);
  }
}

/** The phone's fingerprint or face check. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (Capacitor.isNativePlatform() ? new PhoneBiometrics() : new NoBiometrics()),
})
export abstract class Biometrics {
  /** Fails with a `BiometricError` when the member cannot be checked. */
  abstract checkAvailable(): Promise<void>;
  /** Asks for the member's fingerprint or face, not for the device's passcode instead; fails with a `BiometricError`. */
  abstract authenticate(description: string): Promise<void>;
}

class PhoneBiometrics implements Biometrics {
  async checkAvailable(): Promise<void> {
    const { BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    const { isAvailable, reason, code } = await BiometricAuth.checkBiometry();
    if (!isAvailable) throw new BiometricError(reason, codes[code] ?? BiometricErrorCode.UNAVAILABLE);
  }

  async authenticate(description: string): Promise<void> {
    const { BiometricAuth, BiometryError } = await import('@aparajita/capacitor-biometric-auth');
    try {
      await BiometricAuth.authenticate({ reason: description, androidTitle: description, allowDeviceCredential: false });
    } catch (error) {
      const code = error instanceof BiometryError ? codes[error.code] : undefined;
      throw new BiometricError(String(error), code ?? BiometricErrorCode.UNKNOWN_ERROR);
    }
  }
}

class NoBiometrics implements Biometrics {
  checkAvailable = () => needsPhone('The biometric check');
  authenticate = () => needsPhone('The biometric check');
}
