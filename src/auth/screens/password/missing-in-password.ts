/** The key of the message for a password that breaks the rules. It names the first thing that is missing. */
export function missingInPassword(password: string): string {
  if (password.length < 8) return 'PASSWORD_MIN_LENGTH_ERROR_MESSAGE';
  if (!/\d/.test(password)) return 'PASSWORD_CONTAIN_NUMBER_ERROR_MESSAGE';
  return 'PASSWORD_CONTAIN_SPECIAL_CHARACTER_ERROR_MESSAGE';
}
