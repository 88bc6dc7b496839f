import { BiometricErrorCode as Code } from '~/device';

/** Errors that all have the same meaning for a member. */
export const BIOMETRIC_FAILED_CODES: readonly number[] = [
  Code.UNKNOWN_ERROR,
  Code.AUTHENTICATION_FAILED,
  Code.INTERNAL_PLUGIN_ERROR,
  Code.PIN_OR_PATTERN_DISMISSED,
  Code.ANDROID_FACE_RECOGNITION_FAILED,
];

/** The texts that tell why a biometric sign-in failed: their keys in the group "login-page" of the language pack. */
export const BIOMETRIC_ERROR_LABELS: Readonly<Record<number, string | undefined>> = {
  [Code.UNAVAILABLE]: 'UNAVAILABLE',
  [Code.AUTHENTICATION_FAILED]: 'AUTHENTICATION_FAILED',
  [Code.SDK_NOT_SUPPORTED]: 'SDK_NOT_SUPPORTED',
  [Code.HARDWARE_NOT_SUPPORTED]: 'HARDWARE_NOT_SUPPORTED',
  [Code.PERMISSION_NOT_GRANTED]: 'PERMISSION_NOT_GRANTED',
  [Code.NOT_ENROLLED]: 'NOT_ENROLLED',
  [Code.DISMISSED]: 'DISMISSED',
  [Code.SCREEN_GUARD_UNSECURED]: 'SCREEN_GUARD_UNSECURED',
  [Code.LOCKED_OUT]: 'LOCKED_OUT',
  [Code.LOCKED_OUT_PERMANENT]: 'LOCKED_OUT_PERMANENT',
  [Code.NOT_VERIFIED]: 'NOT_VERIFIED',
};

export function biometricErrorKey(code: number): string {
  const known = BIOMETRIC_FAILED_CODES.includes(code) ? undefined : BIOMETRIC_ERROR_LABELS[code];
  return known ?? 'AUTHENTICATION_FAILED';
}
