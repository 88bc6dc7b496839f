import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { NotesSort, type NewNote, type Note, type NoteChange } from './note';
import { NotesActions, notesFeature } from './notes.store';

@Injectable({ providedIn: 'root' })
export class NotesFacadeService {
  private readonly store = inject(Store);

  /** Null until an answer has come. After a failure the list may be that of an earlier search. */
  readonly notes$ = this.store.select(notesFeature.selectNotes);
  /** The one last loaded. While another is loading, or could not be loaded, this is still the one before. */
  readonly note$ = this.store.select(notesFeature.selectNote);
  readonly notesIsLoading$ = this.store.select(notesFeature.selectIsLoading);
  readonly hasFailed$ = this.store.select(notesFeature.selectErrors).pipe(map(errors => !!errors));
  /** Tells a page that its member may try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(NotesActions.createNoteFailed, NotesActions.updateNoteFailed, NotesActions.deleteNoteFailed),
  );

  /** One note once it is held; null as long as another one is. */
  noteWithId$(id: string): Observable<Note | null> {
    return this.note$.pipe(map(note => (note?._id === id ? note : null)));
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

  resetNoteData(): void {
    this.store.dispatch(NotesActions.noteDataReset());
  }
}
