/** The label that tells what a password refused by the rules lacks, one thing at a time. */
export function missingInPassword(password: string): string {
  if (password.length < 8) return 'PASSWORD_MIN_LENGTH_ERROR_MESSAGE';
  if (!/\d/.test(password)) return 'PASSWORD_CONTAIN_NUMBER_ERROR_MESSAGE';
  return 'PASSWORD_CONTAIN_SPECIAL_CHARACTER_ERROR_MESSAGE';
}
