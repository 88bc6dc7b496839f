import { omit } from 'es-toolkit';
import { fieldsOf, merged, textOf, type Fields } from '../http/fields';
import { found, member, Refusal, type MemberCall } from '../http/route';
import type { Note } from '../state/records';
import { newId } from '../state/state';

type Kind = 'appointments' | 'tasks' | 'notes';
type Stored = Fields & { _id: string };

/** One record by id, read, written and deleted under one path. */
function recordRoutes(path: string, kind: Kind, prepare: (record: Fields, isNew: boolean) => Fields) {
  const listOf = ({ member }: MemberCall) => fieldsOf(member.records)[kind] as Stored[];
  const stored = (call: MemberCall, id: unknown) => found(listOf(call).find(({ _id }) => _id === id));
  return [
    member.get(path, call => stored(call, call.query['id'])),
    member.delete(path, call => {
      const list = listOf(call);
      list.splice(list.indexOf(stored(call, call.query['id'])), 1);
    }),
    member.post(path, call => {
      const record = { ...prepare(call.body, true), _id: newId() };
      listOf(call).push(record);
      return record;
    }),
    // Merged with the stored record, since the forms leave out the fields that they don't show.
    member.patch(path, call => {
      const record = stored(call, call.body['_id']);
      return Object.assign(record, prepare(merged(record, call.body), false));
    }),
  ];
}

/** Gives the record back if it has its required text and a readable date, and refuses it otherwise. */
function checked(record: Fields, { text, date }: { text: string; date?: string }): Fields {
  const isUnreadable = date && isNaN(Date.parse(textOf(record[date])));
  if (!textOf(record[text]) || isUnreadable) throw new Refusal('MalformedRequest');
  return record;
}

const by =
  <T>(date: (record: T) => string) =>
  (one: T, other: T) =>
    Date.parse(date(one)) - Date.parse(date(other));

/** The texts of a note in which the search looks. */
const noteTexts = (note: Note) => Object.values(omit(note, ['_id', 'familyMemberId', 'updatedAt']));

export const recordsRoutes = [
  member.get('/proxy/appointments', ({ member }) => [...member.records.appointments].sort(by(({ date }) => date))),
  ...recordRoutes('/proxy/appointment', 'appointments', record => checked(record, { text: 'providerName', date: 'date' })),

  member.get('/proxy/tasks', ({ member }) => [...member.records.tasks].sort(by(({ dueDate }) => dueDate))),
  ...recordRoutes('/proxy/task', 'tasks', (record, isNew) => ({
    ...checked(record, { text: 'title', date: 'dueDate' }),
    ...(isNew && { completed: false }),
  })),

  member.get('/proxy/notes', ({ member, query }) => {
    const search = (query['search'] ?? '').toLowerCase();
    const notes = member.records.notes
      .filter(note => noteTexts(note).some(text => textOf(text).toLowerCase().includes(search)))
      .sort(by(({ updatedAt }) => updatedAt));
    return query['sort'] === '1' ? notes : notes.reverse();
  }),
  ...recordRoutes('/proxy/note', 'notes', record => ({
    ...checked(record, { text: 'title' }),
    updatedAt: new Date().toISOString(),
  })),
];
