import { merged, parseFields, textOf } from '../http/fields';
import { found, member, Refusal, type MemberCall } from '../http/route';
import type { FamilyMember, Records } from '../state/records';
import { newId } from '../state/state';

type StoredPerson = Records['family'][number];

/** A person without `deletedAt`, which the app doesn't know. */
const personOf = ({ deletedAt: _deletedAt, ...person }: StoredPerson): FamilyMember => person;

const person = ({ member }: MemberCall, id: unknown) => found(member.records.family.find(({ _id }) => _id === id));

/** The uploaded form: the record as JSON text, and a picture when a new one was chosen. */
function readForm({ member, parts }: MemberCall) {
  const sent = parseFields(parts.find(({ name }) => name === 'data')?.text);
  const file = parts.find(({ name }) => name === 'file');
  if (file && !file.type?.startsWith('image/')) throw new Refusal('MalformedRequest');
  if (!file?.bytes || !file.type) return sent;
  const imageId = newId();
  member.records.images.set(imageId, { type: file.type, bytes: file.bytes });
  return { ...sent, imageId };
}

/** Refuses a person without a name, which messages need, and leaves out an `imageId` that was emptied to remove the picture. */
function checked({ imageId, ...rest }: StoredPerson): StoredPerson {
  if (!textOf(rest.firstName) || !textOf(rest.lastName)) throw new Refusal('MalformedRequest');
  return imageId ? { ...rest, imageId } : rest;
}

export const familyRoutes = [
  member.get('/proxy/family-members', ({ member }) => member.records.family.filter(({ deletedAt }) => !deletedAt).map(personOf)),
  // A deleted person leaves the list but still answers by id, so that old appointments and notes open.
  member.get('/proxy/family-member', call => personOf(person(call, call.query['id']))),
  member.delete('/proxy/family-member', call => {
    person(call, call.query['id']).deletedAt = new Date().toISOString();
  }),
  member.post('/proxy/family-member', call => {
    const added = checked({ ...readForm(call), _id: newId() } as StoredPerson);
    call.member.records.family.push(added);
    return personOf(added);
  }),
  member.patch('/proxy/family-member', call => {
    const sent = readForm(call);
    const { family } = call.member.records;
    const stored = person(call, sent['_id']);
    const changed = checked(merged(stored, sent));
    family[family.indexOf(stored)] = changed;
    return personOf(changed);
  }),
];
