import { HttpContextToken } from '@angular/common/http';

/** Names of the request headers that the back end reads. */
export const ReqHeaders = {
  AppId: 'x-kvr-app-id',
  Variation: 'x-kvr-variation',
  Plugin: 'x-kvr-plugin',
  Scope: 'x-kvr-scope',
  /** Names a company for somebody without an account, as the JSON text of a record. */
  Secret: 'x-kvr-secret',
} as const;

/** True for a request that makes a record or uses up a link: it is not sent again by itself when its answer is lost. */
export const NOT_TWICE = new HttpContextToken(() => false);

/** True for a request that nobody waits for: when it fails, it raises no maintenance overlay and leaves the loader alone. */
export const IN_BACKGROUND = new HttpContextToken(() => false);
