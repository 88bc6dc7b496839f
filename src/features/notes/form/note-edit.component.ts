import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { ActivatedRoute } from '@angular/router';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { NotesFacadeService } from '~/data/notes';
import { fillPristine, openRecordForm } from '~/fields';
import { I18nFacadeService, ToastService } from '~/mobile-platform';
import { combineLatest, map } from 'rxjs';
import { FURTHER_TEXTS } from '../further-texts';

/** Adds a note, or changes one. */
@Component({
  selector: 'app-note-edit',
  standalone: false,
  templateUrl: './note-edit.component.html',
  styleUrl: './note-edit.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoteEditComponent {
  private readonly notes = inject(NotesFacadeService);
  protected readonly family = inject(FamilyMembersFacadeService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly texts = this.i18n.featureGetter('notes');

  readonly form = inject(NonNullableFormBuilder).group({
    title: ['', Validators.required],
    body: ['', Validators.required],
    provider: [''],
    /** Empty for the member, null as long as nobody is chosen. */
    familyMemberId: [null as string | null],
    diagnosis: [''],
    recommendedTests: [''],
    recommendedRx: [''],
    recommendedTreatments: [''],
  });

  /** The note to change; none when adding. */
  protected readonly noteId: string | undefined = inject(ActivatedRoute).snapshot.params['id'];
  private readonly sendOnce = openRecordForm(this.form, {
    feature: 'notes',
    id: this.noteId,
    saveFailed$: this.notes.saveFailed$,
  });

  protected readonly people$ = combineLatest([this.family.familyMembers$, this.i18n.currentLanguage$]).pipe(
    map(([members]) => [
      { text: this.texts.get('myself'), value: '' },
      ...members.map(({ _id, firstName }) => ({ text: firstName, value: _id })),
    ]),
  );
  protected readonly furtherTexts = FURTHER_TEXTS;

  constructor() {
    this.family.loadFamilyMembers();
    if (!this.noteId) return;
    this.notes.loadNote(this.noteId);
    this.notes
      .noteWithId$(this.noteId)
      .pipe(takeUntilDestroyed())
      .subscribe(note => note && fillPristine(this.form, note));
  }

  async sendData(): Promise<void> {
    if (this.form.invalid) {
      await this.toasts.error(this.texts.get('fill-required'));
      this.form.markAllAsTouched();
      return;
    }
    this.sendOnce(() => {
      const note = this.form.getRawValue();
      if (this.noteId) this.notes.updateNote({ ...note, _id: this.noteId });
      else this.notes.createNote(note);
    });
  }
}
