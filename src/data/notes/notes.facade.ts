import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ownRecord } from '~/util';
import { map, type Observable } from 'rxjs';
import { NotesSort, type NewNote, type Note, type NoteChange } from './note';
import { NotesActions, notesFeature } from './notes.store';

@Injectable({ providedIn: 'root' })
export class NotesFacadeService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly held = this.store.selectSignal(notesFeature.selectNote);

  /** Null until an answer has come. After a failure the list may be that of an earlier search. */
  readonly notes$ = this.store.select(notesFeature.selectNotes);
  /** The note that was last loaded, by whichever page. */
  readonly note$ = this.store.select(notesFeature.selectNote);
  readonly notesIsLoading$ = this.store.select(notesFeature.selectIsLoading);
  readonly hasFailed$ = this.store.select(notesFeature.selectErrors).pipe(map(errors => !!errors));
  /** Whether the list could not be loaded the last time, whatever else has failed. */
  readonly hasListFailed$ = this.actions$.pipe(
    ofType(NotesActions.loadNotes, NotesActions.loadNotesFailed),
    map(({ type }) => type === NotesActions.loadNotesFailed.type),
  );
  /** Emits when a change could not be stored, so that a page lets the member try again. */
  readonly saveFailed$: Observable<unknown> = this.actions$.pipe(
    ofType(NotesActions.createNoteFailed, NotesActions.updateNoteFailed, NotesActions.deleteNoteFailed),
  );

  /** The note with this id, or null until it is loaded. */
  noteWithId$(id: string): Observable<Note | null> {
    return this.note$.pipe(ownRecord(({ _id }) => _id === id));
  }

  /** No loader covers the page of a member who `isTyping`: it would take the keyboard away. */
  loadNotes(sort = NotesSort.Asc, search = '', isTyping?: boolean): void {
    this.store.dispatch(NotesActions.loadNotes({ payload: { search, sort }, isTyping }));
  }

  loadNote(id: string): void {
    this.store.dispatch(NotesActions.loadNote({ payload: id }));
  }

  createNote(note: NewNote): void {
    this.store.dispatch(NotesActions.createNote({ payload: note }));
  }

  updateNote(note: NoteChange): void {
    this.store.dispatch(NotesActions.updateNote({ payload: note }));
  }

  deleteNote(id: string): void {
    this.store.dispatch(NotesActions.deleteNote({ payload: id }));
  }

  /** A page that closes gives its id: a note that another page has loaded since then stays. */
  resetNoteData(id = this.held()?._id): void {
    if (this.held()?._id === id) this.store.dispatch(NotesActions.noteDataReset());
  }
}
