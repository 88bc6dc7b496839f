/*
 * Maps capitalised names to translation keys, once as a value and once as a type. Both look in
 * `renamed` first and otherwise derive the name from the key. The final cast is not checked
 * against the value, so a change to the naming rule must be made in both `nameOf` and `Capitals`.
 */
import { AUTH_LABEL_KEYS } from './label-keys';

/** The keys whose name here differs from the key itself. */
const renamed = {
  min: 'MINUTES',
  secs: 'SECONDS',
  'session-timeout': 'INSTRUCTION_MESSAGE',
  'send-verification-code-title': 'VERIFICATION_CODE_TITLE',
  'username-already-exists': 'USERNAME_ALREADY_EXIST',
  'confirm-registation-message': 'CONFIRM_REGISTRATION_MESSAGE',
  'forgot-password': 'FORGOT_PASSWORD_MAIN_TITLE',
  'registration-verification': 'REGISTRATION_VERIFICATION_MAIN_TITLE',
  'expired-password-message': 'EXPIRED_PASSWORD_EXPIRED_PASSWORD_MESSAGE',
  'expired-password-token-toast': 'EXPIRED_PASSWORD_EXPIRED_PASSWORD_TOKEN_TOAST',
} as const;

/**
 * The conditional handles each member of a union separately; a plain `T[keyof T]` would see only
 * the keys that all groups share.
 */
type Values<T> = T extends unknown ? T[keyof T] : never;
type Key = Values<Values<typeof AUTH_LABEL_KEYS>>;
/**
 * Drops leading spaces, then replaces one hyphen per step: " cancel-button" becomes
 * "cancel-button", then `CANCEL_` followed by `BUTTON`.
 */
type Capitals<Text extends string> = Text extends ` ${infer Rest}`
  ? Capitals<Rest>
  : Text extends `${infer Word}-${infer Rest}`
    ? `${Uppercase<Word>}_${Capitals<Rest>}`
    : Uppercase<Text>;
type NameOf<K extends Key> = K extends keyof typeof renamed ? (typeof renamed)[K] : Capitals<K>;

function nameOf(key: Key): string {
  return (renamed as Partial<Record<Key, string>>)[key] ?? key.trim().toUpperCase().replaceAll('-', '_');
}

/** The translation keys of the sign-in screens, by name: `CANCEL_BUTTON` is "cancel-button". */
export const AuthPackageLabelKey = /* @__PURE__ */ Object.fromEntries(
  /* @__PURE__ */ Object.values(AUTH_LABEL_KEYS)
    .flatMap(group => Object.values(group) as Key[])
    .map(key => [nameOf(key), key]),
) as { readonly [K in Key as NameOf<K>]: K };
