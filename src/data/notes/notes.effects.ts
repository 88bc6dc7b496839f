import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { NotesSort } from './note';
import { NotesService } from './notes.service';
import { NotesActions } from './notes.store';

@Injectable()
export class NotesEffects extends FeatureEffects {
  protected readonly feature = 'notes';
  private readonly api = inject(NotesService);

  readonly loadNotes$ = createEffect(() =>
    this.load(NotesActions.loadNotes, {
      request: ({ payload }) => this.api.getAllNotes(payload),
      success: payload => NotesActions.loadNotesSuccess({ payload }),
      failed: payload => NotesActions.loadNotesFailed({ payload }),
      loader: ({ isTyping }) => !isTyping,
    }),
  );

  readonly loadNote$ = createEffect(() =>
    this.load(NotesActions.loadNote, {
      request: ({ payload }) => this.api.getNote(payload),
      success: payload => NotesActions.loadNoteSuccess({ payload }),
      failed: payload => NotesActions.loadNoteFailed({ payload }),
      toast: 'note-load-fail',
      backOnFailure: true,
    }),
  );

  readonly createNote$ = createEffect(() =>
    this.create(NotesActions.createNote, {
      request: ({ payload }) => this.api.createNote(payload),
      success: () => NotesActions.createNoteSuccess(),
      failed: payload => NotesActions.createNoteFailed({ payload }),
      toast: 'note-add-fail',
      done: 'note-add-success',
      back: 1,
      list: () => this.api.getAllNotes({ search: '', sort: NotesSort.Asc }),
      isSent: ({ title }, { payload }) => title === payload.title,
      change: (_id, { payload }) => this.api.updateNote({ ...payload, _id }),
    }),
  );

  readonly updateNote$ = createEffect(() =>
    this.save(NotesActions.updateNote, {
      request: ({ payload }) => this.api.updateNote(payload),
      success: () => NotesActions.updateNoteSuccess(),
      failed: payload => NotesActions.updateNoteFailed({ payload }),
      toast: 'note-update-fail',
      done: 'note-update-success',
      back: 1,
    }),
  );

  readonly deleteNote$ = createEffect(() =>
    this.save(NotesActions.deleteNote, {
      request: ({ payload }) => this.api.deleteNote(payload),
      success: () => NotesActions.deleteNoteSuccess(),
      failed: payload => NotesActions.deleteNoteFailed({ payload }),
      toast: 'note-delete-fail',
      done: 'note-delete-success',
      back: 1,
    }),
  );
}
