import type { EmailContact, PhoneContact } from '~/auth/core';

/** Where a code may go. */
export type Contact = EmailContact | PhoneContact;
