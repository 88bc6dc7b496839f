import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { familyMemberImagePath, FamilyMembersFacadeService } from '~/data/family-members';
import { ValueListName, ValueListService, valueOf } from '~/mobile-platform';
import { HeaderService } from '~/shared';
import { fullName, initials, linkTo, ROUTES } from '~/util';

/** The people whom the member looks after. */
@Component({
  selector: 'app-family-members',
  standalone: false,
  templateUrl: './family-members.component.html',
  styles: `
    .note {
      margin: 0 var(--small-5) var(--small-5);
      color: var(--helper-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FamilyMembersComponent {
  protected readonly family = inject(FamilyMembersFacadeService);
  protected readonly relationships$ = inject(ValueListService).list$(ValueListName.relationship);

  protected readonly fullName = fullName;
  protected readonly initials = initials;
  protected readonly valueOf = valueOf;
  protected readonly imagePath = familyMemberImagePath;

  constructor() {
    this.family.loadFamilyMembers();

    const header = inject(HeaderService);
    const link = linkTo(ROUTES.ACCOUNT.FAMILY_MEMBERS.FAMILY_MEMBER_ADD);
    // The header drops a page's icons when it is left; Ionic emits the route's parameters again each time the member returns to the page.
    inject(ActivatedRoute)
      .params.pipe(takeUntilDestroyed())
      .subscribe(() => header.addIcons([{ icon: 'e-add-outline', collection: 'action', pos: 1, link }]));
  }
}
