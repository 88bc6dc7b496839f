import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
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

  protected readonly record = openRecordForm(this.form, {
    feature: 'notes',
    stored$: id => this.notes.noteWithId$(id),
    load: id => this.notes.loadNote(id),
    hasFailed$: this.notes.hasFailed$,
    fill: note => fillPristine(this.form, note),
  });

  protected readonly people$ = combineLatest([
    this.family.familyMembersFor$(this.notes.noteWithId$(this.record.id ?? '')),
    this.i18n.currentLanguage$,
  ]).pipe(
    map(([members]) => [
      { text: this.texts.get('myself'), value: '' },
      ...members.map(({ _id, firstName }) => ({ text: firstName, value: _id })),
    ]),
  );
  protected readonly furtherTexts = FURTHER_TEXTS;

  constructor() {
    this.family.loadFamilyMembers();
  }

  async sendData(): Promise<void> {
    if (this.form.invalid) {
      await this.toasts.error(this.texts.get('fill-required'));
      this.form.markAllAsTouched();
      return;
    }
    const { id } = this.record;
    this.record.save(() => {
      const note = this.form.getRawValue();
      if (id) this.notes.updateNote({ ...note, _id: id });
      else this.notes.createNote(note);
    });
  }
}
