/** The value of a cookie, undecoded, or null. */
export function getCookie(name: string): string | null {
  return new RegExp(`(^|;) ?${name}=([^;]*)(;|$)`).exec(document.cookie)?.[2] ?? null;
}

export function deleteCookie(name: string): void {
  document.cookie = `${name}=;path=/;expires=${new Date(Date.now() - 86_400_000).toUTCString()}`;
}
