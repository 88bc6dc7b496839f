import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { NotesFacadeService } from '~/data/notes';
import { DetailsHeaderService } from '~/shared';
import { linkTo, ROUTES } from '~/util';
import { filter } from 'rxjs';
import { FURTHER_TEXTS } from '../further-texts';

@Component({
  selector: 'app-note-details',
  standalone: false,
  templateUrl: './note-details.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [DetailsHeaderService],
})
export class NoteDetailsComponent implements OnDestroy {
  private readonly notes = inject(NotesFacadeService);
  private readonly route = inject(ActivatedRoute);
  private readonly id: string = this.route.snapshot.params['id'];

  /** A deleted note stays on the page until it has closed. */
  protected readonly note$ = this.notes.noteWithId$(this.id).pipe(filter(note => !!note));
  protected readonly person = toSignal(inject(FamilyMembersFacadeService).personOf$(this.note$));
  protected readonly furtherTexts = FURTHER_TEXTS;
  protected readonly linkToForm = linkTo(ROUTES.NOTES.EDIT, this.id);

  constructor() {
    const header = inject(DetailsHeaderService);
    const question = () => ({ size: 'small' }) as const;
    header.onDelete(() => this.notes.deleteNote(this.id), this.notes.saveFailed$, question);
    // Ionic emits the route's parameters again each time the member returns to the page, from the form for instance.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(() => {
      this.notes.loadNote(this.id);
      header.show();
    });
  }

  ngOnDestroy(): void {
    this.notes.resetNoteData(this.id);
  }
}
