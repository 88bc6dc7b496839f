export interface Note {
  _id: string;
  title: string;
  body: string;
  provider: string;
  diagnosis: string;
  recommendedTests: string;
  recommendedRx: string;
  recommendedTreatments: string;
  /** The person whom the note is about; empty for the member, null when nobody was chosen. */
  familyMemberId: string | null;
  /** Set by the back end with every change. */
  updatedAt: string;
}

export type NewNote = Omit<Note, '_id' | 'updatedAt'>;

/** The fields of a note that its form can change. */
export type NoteChange = Omit<Note, 'updatedAt'>;

/** The directions as the back end numbers them: `Asc` gives the newest note first. */
export enum NotesSort {
  Asc = -1,
  Desc = 1,
}

export interface NotesQuery {
  search: string;
  sort: NotesSort;
}
