import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

@Component({
  selector: 'ostrel-side-nav-logo',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSideNavLogoComponent {}

/** Links under a title. */
@Component({
  selector: 'ostrel-side-nav-group',
  standalone: false,
  template: `
    <div class="kvr-c-side-nav__group">
      <h4 class="kvr-o-subheader-4 kvr-c-side-nav__group-title">{{ groupTitle }}</h4>
      <ng-content />
    </div>
  `,
  styleUrl: './side-nav.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSideNavGroupComponent {
  @Input() groupTitle?: string;
}

/** A link to a route of the app or to another site. */
@Component({
  selector: 'ostrel-side-nav-group-item',
  standalone: false,
  template: `
    @if (isExternalLink) {
      <a
        class="kvr-c-side-nav__item"
        [class.kvr-c-side-nav__item-active]="active"
        [attr.aria-current]="active ? 'page' : null"
        [href]="link"
        [target]="linkTarget"
        ><ng-container [ngTemplateOutlet]="content"
      /></a>
    } @else {
      <a
        class="kvr-c-side-nav__item"
        [class.kvr-c-side-nav__item-active]="active"
        [attr.aria-current]="active ? 'page' : null"
        [routerLink]="link"
        [target]="linkTarget"
        ><ng-container [ngTemplateOutlet]="content"
      /></a>
    }
    <ng-template #content>
      <ostrel-icon size="lg" [icon]="icon" [ariaHidden]="true" />
      <span class="kvr-c-side-nav__item-title">{{ itemTitle }}</span>
    </ng-template>
  `,
  styleUrl: './side-nav.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSideNavGroupItemComponent {
  private address?: string;

  /** An empty link keeps the one before. */
  @Input()
  get link(): string | undefined {
    return this.address;
  }
  set link(link: string | undefined) {
    this.address = link || this.address;
  }
  @Input() linkTarget = '_self';
  @Input() itemTitle?: string;
  @Input() icon = '';
  @Input({ transform: (active: unknown) => active === true || active === 1 }) active = false;

  get isExternalLink(): boolean {
    return !!this.link?.includes('//');
  }
}
