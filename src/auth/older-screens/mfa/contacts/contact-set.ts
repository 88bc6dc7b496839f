import type { ContactDetails, ContactUpdate, EmailContact, PhoneContact } from '~/auth/core';

export type ContactKind = keyof ContactDetails;

/** A contact as a form gives it, with the kind that it had before and the one that it has now. */
export type SavedContact = { initialContactType?: ContactKind } & (
  ({ contactType: 'emailList' } & EmailContact) | ({ contactType: 'phoneList' } & PhoneContact)
);

/** Adds a saved contact to all others, at `position` if it replaces one. The back end takes only complete sets. */
export function withContact(contacts: ContactDetails, saved: SavedContact, position?: number): ContactUpdate {
  const { initialContactType: from, contactType: to, ...contact } = saved;
  const others = position === undefined || !from ? contacts : withoutContact(contacts, from, position);
  const list: object[] = [...(others[to] ?? [])];
  const place = from === to ? position : undefined;
  list.splice(place ?? list.length, 0, { ...contact, label: freeLabel(contact.label, others) });
  return { type: to === 'phoneList' ? 'PHONE' : 'EMAIL', contactDetails: withTextCodes({ ...others, [to]: list }) };
}

/** A description that no other contact has, since it tells the back end where to send a code: a second "Home" becomes "Home 2". */
function freeLabel(label: string, { emailList = [], phoneList = [] }: ContactDetails): string {
  const taken = [...emailList, ...phoneList].map(contact => contact.label);
  let free = label;
  for (let number = 2; taken.includes(free); number++) free = `${label} ${number}`;
  return free;
}

export function withoutContact(contacts: ContactDetails, kind: ContactKind, position: number): ContactDetails {
  const list: object[] = contacts[kind] ?? [];
  return withTextCodes({ ...contacts, [kind]: list.filter((_, index) => index !== position) });
}

export function countContacts({ emailList = [], phoneList = [] }: ContactDetails = {}): number {
  return emailList.length + phoneList.length;
}

/** The back end may give country codes as numbers, but takes them only as texts. */
function withTextCodes({ phoneList, ...others }: ContactDetails): ContactDetails {
  if (!phoneList) return others;
  return { ...others, phoneList: phoneList.map(phone => ({ ...phone, countryCode: String(phone.countryCode) })) };
}
