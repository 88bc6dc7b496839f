import { TestBed } from '@angular/core/testing';
import { tryFeature } from '~/testing/feature';
import { NotesFacadeService, NotesSort, NotesStoreModule, type Note } from './index';

const rest = { _id: 'rest', title: 'Rest', body: 'A lot', familyMemberId: '' } as Note;

function start() {
  const feature = tryFeature(NotesStoreModule);
  const notes = TestBed.inject(NotesFacadeService);
  const held: { all?: Note[] | null; rest?: Note | null } = {};
  notes.notes$.subscribe(all => (held.all = all));
  notes.noteWithId$('rest').subscribe(note => (held.rest = note));
  return { ...feature, notes, held, asked: () => (vi.advanceTimersByTime(101), feature.take('GET')[0]) };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('searches for the very text, newest first unless told otherwise', () => {
  const { notes, asked } = start();
  notes.loadNotes();
  expect(asked().request.urlWithParams).toMatch(/notes\?search=&sort=-1$/);
  notes.loadNotes(NotesSort.Desc, 'a&b #1+');
  expect(asked().request.urlWithParams).toMatch(/notes\?search=a%26b%20%231%2B&sort=1$/);
});

it('keeps the notes it has when they cannot be loaded again, and says so without a toast', () => {
  const { notes, held, noticed, asked } = start();
  let hasFailed = false;
  notes.hasFailed$.subscribe(failed => (hasFailed = failed));
  notes.loadNotes();
  asked().flush([rest]);
  notes.loadNotes();
  asked().flush('', { status: 500, statusText: 'broken' });
  expect([held.all, hasFailed]).toEqual([[rest], true]);
  expect(noticed()).toEqual(['wait', 'go on', 'wait', 'go on']);
});

it('gives a note out only under its own id and not after a change, and leaves the page of one that cannot be loaded', () => {
  const { notes, held, noticed, asked, take } = start();
  notes.loadNote('other');
  asked().flush({ ...rest, _id: 'other' });
  expect(held.rest).toBeNull();
  notes.loadNote('rest');
  asked().flush(rest);
  expect(held.rest).toEqual(rest);
  notes.resetNoteData('rest');
  expect(held.rest).toBeNull();
  notes.loadNote('rest');
  asked().flush(rest);
  notes.updateNote({ ...rest, body: 'A little' });
  take('PATCH')[0].flush({});
  expect(held.rest).toBeNull();
  noticed();
  notes.loadNote('rest');
  asked().flush('', { status: 404, statusText: 'gone' });
  expect(noticed()).toEqual(['wait', 'go on', 'bad notes: note-load-fail', 'step -1']);
});

it.each([
  { change: 'add', method: 'POST', ask: (notes: NotesFacadeService) => notes.createNote(rest) },
  { change: 'update', method: 'PATCH', ask: (notes: NotesFacadeService) => notes.updateNote(rest) },
  { change: 'delete', method: 'DELETE', ask: (notes: NotesFacadeService) => notes.deleteNote('rest') },
])('tells how it went to "$change", and stays on the page after a refusal', ({ change, method, ask }) => {
  const { notes, noticed, take } = start();
  let failures = 0;
  notes.saveFailed$.subscribe(() => failures++);
  ask(notes);
  take(method)[0].flush('', { status: 500, statusText: 'broken' });
  expect(noticed()).toEqual(['wait', 'go on', `bad notes: note-${change}-fail`]);
  ask(notes);
  take(method)[0].flush({});
  expect(noticed()).toEqual(['wait', `good notes: note-${change}-success`, 'go on', 'step -1']);
  expect(failures).toBe(1);
});
