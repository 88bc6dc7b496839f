/** Names of the request headers that the back end reads. */
export const ReqHeaders = {
  AppId: 'x-kvr-app-id',
  Variation: 'x-kvr-variation',
  Plugin: 'x-kvr-plugin',
  Scope: 'x-kvr-scope',
  /** Names a company for somebody without an account, as the JSON text of a record. */
  Secret: 'x-kvr-secret',
} as const;
