/*
 * Lists people with their medications, split into those in use and those not, and remembers whose
 * inactive ones are unfolded. The list is requested on each entry and arrives through people$,
 * which joins it with the profile because the member's own entry carries no id or name of its own.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular/common';
import { PersonProfileFacadeService } from '~/mobile-platform';
import { linkTo, ROUTES } from '~/util';
import { partition } from 'es-toolkit';
import { combineLatest, map } from 'rxjs';
import { MedicationTextsService } from '../medication-texts.service';
import { describePerson } from '../people';
import { MedicationsFacade } from '~/data/medications';

/** Everybody's medications. */
@Component({
  selector: 'app-medications-manage',
  standalone: false,
  templateUrl: './medications-manage.component.html',
  styleUrl: './medications-manage.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MedicationsManageComponent implements ViewWillEnter {
  protected readonly medications = inject(MedicationsFacade);
  protected readonly texts = inject(MedicationTextsService);

  /**
   * Stays undefined until there is a list, so that the page can tell waiting from having no
   * medications. Deleted people and those without medications are left out.
   */
  protected readonly people$ = combineLatest([this.medications.manageList$, inject(PersonProfileFacadeService).current$]).pipe(
    map(([people, profile]) =>
      people
        ?.filter(({ deleted_at, medications }) => !deleted_at && medications.length)
        .map(person => {
          // The order within both halves stays that of the list.
          const [active, inactive] = partition(person.medications, medication => !!medication.active);
          return {
            id: person._id ?? profile?._id,
            isMember: !person._id,
            active,
            inactive,
            ...describePerson(person, profile?.metadata),
          };
        }),
    ),
  );
  /** Ids of the people whose inactive medications are shown. */
  protected readonly showInactive = new Set<string | undefined>();

  protected readonly routes = ROUTES.MEDICATIONS;
  protected readonly linkTo = linkTo;

  /**
   * Runs on coming back to a kept page too, so changes made elsewhere show up.
   */
  ionViewWillEnter(): void {
    this.medications.loadManageList();
  }

  protected toggleShowInactiveMedications(id: string | undefined): void {
    // Set.delete returns true if the id was there, so one call both checks and hides. Only an id
    // that wasn't there is added.
    if (!this.showInactive.delete(id)) this.showInactive.add(id);
  }
}
