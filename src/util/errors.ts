/** Stands for a back end that cannot be reached; the maintenance overlay speaks for it, so no toast does. */
export const MAINTENANCE_ERROR = 'maintenance';

/** Stands for a lost answer to a request that makes a record: the record may be there, and a second try would make another. */
export const UNANSWERED_ERROR = 'unanswered';

/** Keys of the two general error texts. */
export enum ErrorCode {
  somethingWentWrong = 'something-went-wrong',
  invalidUsernamePassword = 'invalid-username-password',
}
