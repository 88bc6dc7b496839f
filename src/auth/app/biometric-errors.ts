import { BiometricErrorCode } from '~/device';

/** All of these mean the same to a member. */
const FAILED = [
  BiometricErrorCode.UNKNOWN_ERROR,
  BiometricErrorCode.INTERNAL_PLUGIN_ERROR,
  BiometricErrorCode.PIN_OR_PATTERN_DISMISSED,
  BiometricErrorCode.ANDROID_FACE_RECOGNITION_FAILED,
];

/** The text that tells why a biometric sign-in failed: its key in the group "login-page" of the language pack. */
export function biometricErrorKey(code: number): string {
  const known = FAILED.includes(code) ? undefined : BiometricErrorCode[code];
  return known ?? 'AUTHENTICATION_FAILED';
}
