const KEY = 'has-account';

/** Called when somebody tries to sign in or asks for a password: the login page then opens with the login form, not the registration. */
export function rememberMember(): void {
  sessionStorage.setItem(KEY, 'true');
}

export function isKnownMember(): boolean {
  return !!sessionStorage.getItem(KEY);
}
