import { ChangeDetectionStrategy, Component, EventEmitter, inject, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import {
  familyMemberImagePath,
  FamilyMembersFacadeService,
  I18nFacadeService,
  valueOf,
  ValueListService,
} from '~/mobile-platform';
import { HeaderService, ModalDialogButtonAction, ModalDialogService, type ModalDialogResult } from '~/shared';
import { fullName, linkTo, ROUTES, ValueListName } from '~/util';
import { exhaustMap, filter, switchMap, take } from 'rxjs';
import { placeholderPicture } from '../placeholder';

/** One person whom the member looks after. */
@Component({
  selector: 'app-family-member-details',
  standalone: false,
  templateUrl: './family-member-details.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FamilyMemberDetailsComponent implements OnDestroy {
  private readonly family = inject(FamilyMembersFacadeService);
  private readonly header = inject(HeaderService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly dialogs = inject(ModalDialogService);
  private readonly route = inject(ActivatedRoute);
  private readonly deleteTapped = new EventEmitter<void>();

  protected readonly member$ = this.route.params.pipe(switchMap(({ id }) => this.family.familyMemberWithId$(id)));
  protected readonly relationships$ = inject(ValueListService).list$(ValueListName.relationship);
  protected readonly genders$ = inject(ValueListService).list$(ValueListName.gender);

  protected readonly placeholder = placeholderPicture;
  protected readonly fullName = fullName;
  protected readonly valueOf = valueOf;
  protected readonly imagePath = familyMemberImagePath;

  constructor() {
    // The parameters come anew each time the member returns to the page, from the form for instance.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(({ id }) => {
      this.family.loadFamilyMember(id);
      this.header.addIcons([{ icon: 'trash-can-2-outline', collection: 'action', pos: 1, emitter: this.deleteTapped }]);
      this.header.setTempBg('var(--primary-highlight-active)');
    });
    this.deleteTapped
      .pipe(
        exhaustMap(() => this.confirmDeletion()),
        filter(({ action }) => action === ModalDialogButtonAction.Agree),
        // Once is enough, unless it fails.
        exhaustMap(() => {
          this.family.deleteFamilyMember(this.route.snapshot.params['id']);
          return this.family.saveFailed$.pipe(take(1));
        }),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ngOnDestroy(): void {
    this.family.resetFamilyMemberData();
  }

  protected editLink(id: string): string {
    return linkTo(ROUTES.ACCOUNT.FAMILY_MEMBERS.FAMILY_MEMBER_EDIT, id);
  }

  private confirmDeletion(): Promise<ModalDialogResult> {
    const { Agree, Cancel } = ModalDialogButtonAction;
    return this.dialogs.open(
      {
        title: this.i18n.get('family-members', 'delete-member-main-text'),
        subTitle: this.i18n.get('family-members', 'delete-member-subtext'),
        buttons: [
          { text: this.i18n.get('', 'delete'), size: 'xlarge', variant: 'basic', action: Agree },
          { text: this.i18n.get('', 'cancel'), size: 'xlarge', variant: 'outline', action: Cancel },
        ],
      },
      'medium',
    );
  }
}
