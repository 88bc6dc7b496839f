const KEY = 'has-account';

/** For whoever tries to sign in or has to do with a password: the login page then opens where members sign in. */
export function rememberMember(): void {
  sessionStorage.setItem(KEY, 'true');
}

export function isKnownMember(): boolean {
  return !!sessionStorage.getItem(KEY);
}
