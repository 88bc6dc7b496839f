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
  private readonly held = this.store.selectSignal(notesFeature.selectNote);

  /** Null until an answer has come. After a failure the list may be that of an earlier search. */
  readonly notes$ = this.store.select(notesFeature.selectNotes);
  /** The one last loaded, for whichever page. */
  readonly note$ = this.store.select(notesFeature.selectNote);
  readonly notesIsLoading$ = this.store.select(notesFeature.selectIsLoading);
  readonly hasFailed$ = this.store.select(notesFeature.selectErrors).pipe(map(errors => !!errors));
  /** Tells a page that its member may try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(NotesActions.createNoteFailed, NotesActions.updateNoteFailed, NotesActions.deleteNoteFailed),
  );

  /** One note once it has come. */
  noteWithId$(id: string): Observable<Note | null> {
    return this.note$.pipe(ownRecord(({ _id }) => _id === id));
  }

  loadNotes(sort = NotesSort.Asc, search = ''): void {
    this.store.dispatch(NotesActions.loadNotes({ payload: { search, sort } }));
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

  /** For a page that closes: what another one has loaded since stays. */
  resetNoteData(id: string): void {
    if (this.held()?._id === id) this.store.dispatch(NotesActions.noteDataReset());
  }
}
