import { parseJson } from '~/util';
import type { AuthenticationConfig } from '../config/auth-config';

/** The claims of a session token that the app reads. */
export interface JwtPayload {
  /** The user name of the member. */
  sub?: string;
  /** Expiry in seconds since 1970. */
  exp?: number;
  isFederated?: boolean;
  isWhitelistLogin?: boolean;
}

/** The claims of a token; undefined if they can't be read. Only the back end checks the signature. */
export function decodeJwtPayload(token: string | null | undefined): JwtPayload | undefined {
  const segment = token?.split('.')[1];
  if (!segment) return undefined;
  try {
    const bytes = Uint8Array.from(atob(segment.replaceAll('-', '+').replaceAll('_', '/')), letter => letter.charCodeAt(0));
    const payload = parseJson<unknown>(new TextDecoder().decode(bytes), undefined);
    return typeof payload === 'object' && payload !== null ? payload : undefined;
  } catch {
    return undefined;
  }
}

/** Whether the token is good for longer than the margin (milliseconds). One without an expiry always is. */
export function isJwtPayloadValid(payload: JwtPayload | undefined, margin = 0): boolean {
  if (!payload) return false;
  return payload.exp === undefined || payload.exp * 1000 > Date.now() + margin;
}

/** Whether a member needs no second factor here and is not signed out when inactive. */
export function isFederatedOrWhitelisted(claims: JwtPayload, { mfa }: AuthenticationConfig): boolean {
  return !!claims.isWhitelistLogin || (!!claims.isFederated && !mfa.enableMfaForFederatedUsers);
}
