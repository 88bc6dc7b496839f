/*
 * Feeds form values into withContact and positions into withoutContact, and compares the whole set
 * that comes back. Three shared fixtures make up the contacts, so the rows of the table differ in
 * kind, position and description and not in how they run.
 */
import type { ContactDetails } from '~/auth/core';
import { type SavedContact, withContact, withoutContact } from './contact-set';

const work = { label: 'Work', emailAddress: 'ada@acme.example' };
const home = { label: 'Home', emailAddress: 'ada@home.example' };
const mobile = { label: 'Mobile', countryCode: '1', phoneNumber: '2025550143' };
const both: ContactDetails = { emailList: [work, home] };

// A row holds a name, the set before, the form's value, the position of the replaced contact and
// the set expected after. In the row with the taken description, the contact at 0 is taken out
// first; "Home" and "Home 2" belong to the others, so it becomes "Home 3".
it.each<[string, ContactDetails, SavedContact, number | undefined, ContactDetails]>([
  ['a first one', {}, { contactType: 'emailList', ...home }, undefined, { emailList: [home] }],
  [
    'a new one of a new kind',
    both,
    { contactType: 'phoneList', ...mobile },
    undefined,
    { emailList: [work, home], phoneList: [mobile] },
  ],
  [
    'a changed one',
    both,
    { initialContactType: 'emailList', contactType: 'emailList', ...home, label: 'Private' },
    1,
    { emailList: [work, { ...home, label: 'Private' }] },
  ],
  [
    'one with the description that it had',
    both,
    { initialContactType: 'emailList', contactType: 'emailList', ...home, emailAddress: 'ada@new.example' },
    1,
    { emailList: [work, { ...home, emailAddress: 'ada@new.example' }] },
  ],
  [
    'one whose description another has',
    { emailList: [work, home], phoneList: [{ ...mobile, label: 'Home 2' }] },
    { initialContactType: 'emailList', contactType: 'emailList', ...work, label: 'Home' },
    0,
    { emailList: [{ ...work, label: 'Home 3' }, home], phoneList: [{ ...mobile, label: 'Home 2' }] },
  ],
  [
    'one that has become another kind',
    both,
    { initialContactType: 'emailList', contactType: 'phoneList', ...mobile },
    1,
    { emailList: [work], phoneList: [mobile] },
  ],
])('puts %s among the others', (_, contacts, saved, position, expected) => {
  expect(withContact(contacts, saved, position)).toEqual({
    type: saved.contactType === 'phoneList' ? 'PHONE' : 'EMAIL',
    contactDetails: expected,
  });
});

it('takes one out, and sends codes that came as numbers back as texts', () => {
  // The numeric 1 must come back as '1', even though the removal concerns the other list.
  const stored = { emailList: [work, home], phoneList: [{ ...mobile, countryCode: 1 as unknown as string }] };
  expect(withoutContact(stored, 'emailList', 0)).toEqual({ emailList: [home], phoneList: [mobile] });
});
