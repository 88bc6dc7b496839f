import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import { unread } from '~/util';
import type { Observable } from 'rxjs';
import type { NewNote, Note, NoteChange, NotesQuery } from './note';

@Injectable({ providedIn: 'root' })
export class NotesService {
  private readonly api = inject(ApiService);

  getAllNotes({ search, sort }: NotesQuery): Observable<Note[]> {
    return this.api.getList('proxy/notes', { params: { search, sort } });
  }

  getNote(id: string): Observable<Note> {
    return this.api.getRecord('proxy/note', '_id', { params: { id } });
  }

  createNote(note: NewNote): Observable<unknown> {
    return this.api.create('proxy/note', note).pipe(unread());
  }

  updateNote(note: NoteChange): Observable<unknown> {
    return this.api.patch('proxy/note', note).pipe(unread());
  }

  deleteNote(id: string): Observable<unknown> {
    return this.api.delete('proxy/note', { params: { id } });
  }
}
