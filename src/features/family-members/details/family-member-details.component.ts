/*
 * Shows a person from the store and reloads them on each entry to the page. Editing happens on a
 * separate form page, while deletion runs through the shared header, which receives the action,
 * its failure stream and the texts of the question. The header service is provided by the
 * component, so each page has its own instance.
 */
import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { familyMemberImagePath, FamilyMembersFacadeService } from '~/data/family-members';
import { I18nFacadeService, ValueListName, ValueListService, valueOf } from '~/mobile-platform';
import { DetailsHeaderService } from '~/shared';
import { fullName, linkTo, ROUTES } from '~/util';
import { filter } from 'rxjs';
import { placeholderPicture } from '../placeholder';

/** One person whom the member looks after. */
@Component({
  selector: 'app-family-member-details',
  standalone: false,
  templateUrl: './family-member-details.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [DetailsHeaderService],
})
export class FamilyMemberDetailsComponent implements OnDestroy {
  private readonly family = inject(FamilyMembersFacadeService);
  private readonly route = inject(ActivatedRoute);

  /**
   * Read once. The load, the deletion, the link to the form and the final reset all refer to this
   * person.
   */
  private readonly id: string = this.route.snapshot.params['id'];

  /** A deleted person stays on the page until it has closed. */
  protected readonly member$ = this.family.familyMemberWithId$(this.id).pipe(filter(member => !!member));
  /**
   * The two value lists and valueOf let the template turn stored codes into readable texts.
   */
  protected readonly relationships$ = inject(ValueListService).list$(ValueListName.relationship);
  protected readonly genders$ = inject(ValueListService).list$(ValueListName.gender);

  protected readonly placeholder = placeholderPicture;
  protected readonly linkToForm = linkTo(ROUTES.ACCOUNT.FAMILY_MEMBERS.FAMILY_MEMBER_EDIT, this.id);
  protected readonly fullName = fullName;
  protected readonly valueOf = valueOf;
  protected readonly imagePath = familyMemberImagePath;

  constructor() {
    const header = inject(DetailsHeaderService);
    const i18n = inject(I18nFacadeService);
    // Ionic emits the route's parameters again each time the member returns to the page, from the form for instance.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(() => {
      this.family.loadFamilyMember(this.id);
      header.show();
    });
    // The texts are passed as a function, so they are looked up when the header asks for them and
    // not while the page is being created.
    header.onDelete(
      () => this.family.deleteFamilyMember(this.id),
      this.family.saveFailed$,
      () => ({
        title: i18n.get('family-members', 'delete-member-main-text'),
        subTitle: i18n.get('family-members', 'delete-member-subtext'),
        yes: i18n.get('', 'delete'),
        no: i18n.get('', 'cancel'),
        size: 'medium',
      }),
    );
  }

  ngOnDestroy(): void {
    this.family.resetFamilyMemberData(this.id);
  }
}
