import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular/common';
import { chosen } from '~/mobile-platform';
import { deviceLanguage, linkTo, ROUTES } from '~/util';
import { isToday } from 'date-fns';
import type { Observable } from 'rxjs';
import { MedicationTextsService } from '../medication-texts.service';
import { MedicationEventStatus, MedicationsFacade, type GroupedDoses, type MedicationEvent } from '~/data/medications';
import { FamilySwitchService } from './family-switch.service';

export enum MedicationsListFilter {
  TODAY = 'today',
  PAST = 'past',
}

/** One person's doses, to be ticked: those of today, of the last days, or of one month. */
@Component({
  selector: 'app-medications',
  standalone: false,
  templateUrl: './medications.component.html',
  styleUrl: './medications.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [FamilySwitchService],
})
export class MedicationsComponent implements ViewWillEnter, ViewWillLeave {
  protected readonly medications = inject(MedicationsFacade);
  protected readonly people = inject(FamilySwitchService);
  protected readonly texts = inject(MedicationTextsService);

  /** The month as "YYYY-MM"; undefined on other pages. */
  protected readonly month: string | undefined = inject(ActivatedRoute).snapshot.params['month'];
  protected selectedFilter?: MedicationsListFilter;
  private readonly marks = toSignal(this.medications.marks$, { requireSync: true });

  protected readonly Filter = MedicationsListFilter;
  protected readonly routes = ROUTES.MEDICATIONS;
  protected readonly linkTo = linkTo;
  /** Abroad, some of today's doses are due on another day: the back end's days are those of the member's home. */
  protected readonly isToday = isToday;

  protected get doses$(): Observable<GroupedDoses<unknown>> {
    if (this.month) return this.medications.medicationsByDate$;
    return this.selectedFilter === MedicationsListFilter.PAST
      ? this.medications.pastMedications$
      : this.medications.todaysMedications$;
  }

  constructor() {
    this.people.chosen$.pipe(takeUntilDestroyed()).subscribe(() => this.load());
    this.people.outdated$.pipe(takeUntilDestroyed()).subscribe(() => this.load(true));
  }

  ionViewWillEnter(): void {
    this.people.enter();
    this.load();
  }

  ionViewWillLeave(): void {
    this.people.leave();
  }

  selected(filter: MedicationsListFilter): void {
    this.selectedFilter = filter;
    this.load();
  }

  updateMedicationStatus(dose: MedicationEvent): void {
    this.medications.updateMedicationEventStatus(dose, this.statusOf(dose) ? null : MedicationEventStatus.TAKEN);
  }

  getNoMedicationsTitle(firstName = ''): string {
    const key = this.selectedFilter === MedicationsListFilter.PAST ? 'no-past-medications' : 'no-scheduled-medications';
    // A function, since "$" has a meaning in a replacement text, and may stand in a name.
    return this.texts.get(key).replace('%FIRST_NAME%', () => firstName);
  }

  protected statusOf(dose: MedicationEvent): MedicationEventStatus | null {
    return chosen(this.marks(), dose.eventId, dose.status);
  }

  /** Some languages write the names of months in small letters. */
  protected capitalize(text: string): string {
    return text.charAt(0).toLocaleUpperCase(deviceLanguage()) + text.slice(1);
  }

  protected load(inBackground = false): void {
    const { familyMemberId } = this.people;
    if (this.month) this.medications.loadMonth(this.month, familyMemberId, inBackground);
    else if (this.selectedFilter === MedicationsListFilter.TODAY) this.medications.loadTodays(familyMemberId, inBackground);
    else if (this.selectedFilter) this.medications.loadPast(familyMemberId, inBackground);
  }
}
