import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import type { NewNote, Note, NoteChange, NotesQuery } from './note';

type Failure = { payload: unknown };

export const NotesActions = createActionGroup({
  source: 'NOTES',
  events: {
    'Load Notes': props<{ payload: NotesQuery; isTyping?: boolean }>(),
    'Load Notes success': props<{ payload: Note[] }>(),
    'Load Notes failed': props<Failure>(),
    'Load Note': props<{ payload: string }>(),
    'Load Note success': props<{ payload: Note }>(),
    'Load Note failed': props<Failure>(),
    'Create Note': props<{ payload: NewNote }>(),
    'Create Note Success': emptyProps(),
    'Create Note failed': props<Failure>(),
    'Update Note': props<{ payload: NoteChange }>(),
    'Update Note Success': emptyProps(),
    'Update Note failed': props<Failure>(),
    'Delete Note': props<{ payload: string }>(),
    'Delete Note Success': emptyProps(),
    'Delete Note failed': props<Failure>(),
    'Note data reset': emptyProps(),
  },
});

interface NotesState {
  isLoading: boolean;
  errors: unknown;
  /** Null until the list has been loaded. */
  notes: Note[] | null;
  /** The note that was last loaded, not always the one on screen. */
  note: Note | null;
}

const initial: NotesState = { isLoading: false, errors: null, notes: null, note: null };
const actions = NotesActions;

export const notesFeature = createFeature({
  name: 'notes',
  reducer: createReducer(
    initial,
    on(actions.loadNotes, actions.loadNote, actions.createNote, actions.updateNote, actions.deleteNote, state => ({
      ...state,
      isLoading: true,
      errors: null,
    })),
    on(actions.loadNotesSuccess, (state, { payload }) => ({ ...state, isLoading: false, notes: payload })),
    on(actions.loadNoteSuccess, (state, { payload }) => ({ ...state, isLoading: false, note: payload })),
    on(actions.createNoteSuccess, actions.deleteNoteSuccess, state => ({ ...state, isLoading: false })),
    // Drops the held note, which is the one from before the change.
    on(actions.updateNoteSuccess, state => ({ ...state, isLoading: false, note: null })),
    on(
      actions.loadNotesFailed,
      actions.loadNoteFailed,
      actions.createNoteFailed,
      actions.updateNoteFailed,
      actions.deleteNoteFailed,
      (state, { payload }) => ({ ...state, isLoading: false, errors: payload }),
    ),
    on(actions.noteDataReset, state => ({ ...state, note: null })),
  ),
});
