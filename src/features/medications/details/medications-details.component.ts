import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { familyMemberImagePath, FamilyMembersFacadeService } from '~/data/family-members';
import { LocalizationService, PersonProfileFacadeService } from '~/mobile-platform';
import { DetailsHeaderService } from '~/shared';
import type { SolvanceSlideToggleChange } from '~/ui/solvance';
import { fullName, initials, linkTo, ROUTES } from '~/util';
import { addDays, parseISO } from 'date-fns';
import { filter } from 'rxjs';
import { MedicationTextsService, WEEKDAYS } from '../medication-texts.service';
import {
  MedicationFacade,
  MedicationsFacade,
  type Medication,
  type MedicationOccurrence,
  type MedicationReminders,
} from '~/data/medications';

/** One medication, with its dose plan in words. */
@Component({
  selector: 'app-medications-details',
  standalone: false,
  templateUrl: './medications-details.component.html',
  styleUrl: './medications-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [DetailsHeaderService],
})
export class MedicationsDetailsComponent implements OnDestroy {
  protected readonly facade = inject(MedicationFacade);
  private readonly medications = inject(MedicationsFacade);
  private readonly route = inject(ActivatedRoute);
  private readonly localization = inject(LocalizationService);
  private readonly id: string = this.route.snapshot.params['id'];

  protected readonly texts = inject(MedicationTextsService);
  protected readonly profile$ = inject(PersonProfileFacadeService).current$;
  /** A deleted medication stays on the page until it has closed. */
  protected readonly medication$ = this.facade.medicationWithId$(this.id).pipe(filter(medication => !!medication));
  protected readonly person = toSignal(inject(FamilyMembersFacadeService).personOf$(this.medication$));

  protected readonly editRoute = ROUTES.MEDICATIONS.EDIT;
  protected readonly linkTo = linkTo;
  protected readonly fullName = fullName;
  protected readonly initials = initials;
  protected readonly imagePath = familyMemberImagePath;

  constructor() {
    const header = inject(DetailsHeaderService);
    // Ionic emits the route's parameters again each time the member returns to the page, from the form for instance.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(() => {
      this.load();
      header.show();
    });
    header.onDelete(() => this.facade.delete(this.id), this.facade.saveFailed$);
  }

  ngOnDestroy(): void {
    this.facade.resetMedicationData(this.id);
  }

  protected load(): void {
    this.facade.load(this.id);
  }

  toggleActive(medication: Medication, { checked }: SolvanceSlideToggleChange): void {
    // `updateMedicationStatus` sends the opposite of the record's `active`.
    this.medications.updateMedicationStatus({ ...medication, active: !checked });
  }

  /** "January 1, 2030 - January 10, 2030"; an ongoing plan has no end. */
  protected datesOf({ startDate, duration }: MedicationReminders): string {
    if (!startDate) return '';
    const start = parseISO(startDate);
    const lastDay = duration.value ? addDays(start, duration.value - 1) : undefined;
    return [start, lastDay]
      .filter(date => !!date)
      .map(date => this.localization.formatDate(date, 'LL'))
      .join(' - ');
  }

  /** "8:00 AM", or "8:00 AM, Sunday". */
  protected whenOf({ time, isoDayOfWeek }: MedicationOccurrence): string {
    const clock = this.localization.formatDate(time, 'LT');
    return isoDayOfWeek == null ? clock : `${clock}, ${this.texts.get(WEEKDAYS[isoDayOfWeek])}`;
  }
}
