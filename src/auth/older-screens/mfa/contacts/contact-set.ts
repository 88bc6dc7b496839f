import type { ContactDetails, ContactUpdate, EmailContact, PhoneContact } from '~/auth/core';

export type ContactKind = keyof ContactDetails;

/** A contact as a form gives it, with the kind that it had before and the one that it has now. */
export type SavedContact = { initialContactType?: ContactKind } & (
  ({ contactType: 'emailList' } & EmailContact) | ({ contactType: 'phoneList' } & PhoneContact)
);

/** All contacts with the saved one: in place of the one at `position`, or else as a new one. The back end takes only whole sets. */
export function withContact(contacts: ContactDetails, saved: SavedContact, position?: number): ContactUpdate {
  const { initialContactType: from, contactType: to, ...contact } = saved;
  const stays = position !== undefined && from === to;
  const others = position === undefined || stays || !from ? contacts : withoutContact(contacts, from, position);
  const list: object[] = others[to] ?? [];
  const changed = stays ? list.map((each, index) => (index === position ? contact : each)) : [...list, contact];
  return { type: to === 'phoneList' ? 'PHONE' : 'EMAIL', contactDetails: withTextCodes({ ...others, [to]: changed }) };
}

export function withoutContact(contacts: ContactDetails, kind: ContactKind, position: number): ContactDetails {
  const list: object[] = contacts[kind] ?? [];
  return withTextCodes({ ...contacts, [kind]: list.filter((_, index) => index !== position) });
}

export function countContacts({ emailList = [], phoneList = [] }: ContactDetails = {}): number {
  return emailList.length + phoneList.length;
}

/** The back end gives country codes as numbers, too, and takes them as texts. */
function withTextCodes({ phoneList, ...others }: ContactDetails): ContactDetails {
  if (!phoneList) return others;
  return { ...others, phoneList: phoneList.map(phone => ({ ...phone, countryCode: String(phone.countryCode) })) };
}
