/*
 * Provides tags that name the places of a header: a header picks its content by them, and each
 * component merely passes its own content through. They do no work of their own, except that the
 * one for icons also counts the icons inside it. That count lets the lower header limit how many
 * it takes.
 */
import { ChangeDetectionStrategy, Component, contentChildren, ViewEncapsulation } from '@angular/core';
import { KvrIconComponent } from '../icon';

// Each component marks the content for one place in the headers.

@Component({
  selector: 'ostrel-header-menu-trigger',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderMenuTriggerComponent {}

/**
 * The headers also query for this class: if one is present, it takes the place of the library's
 * logo and of the title.
 */
@Component({
  selector: 'ostrel-header-logo',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderLogoComponent {}

@Component({
  selector: 'ostrel-header-title',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderTitleComponent {}

@Component({
  selector: 'ostrel-header-links',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderLinksComponent {}

@Component({
  selector: 'ostrel-header-icon-items',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'listitem' },
})
export class KvrHeaderIconItemsComponent {
  /**
   * Icons usually sit inside lists and links, so the query must look at descendants, not just
   * direct children. It is a signal: `KvrHeader2Component` reads it in the function it gives to
   * `limitHeaderIcons`, and so sees the present number of icons. It cannot be private for that
   * reason.
   */
  readonly _icons = contentChildren(KvrIconComponent, { descendants: true });
}

@Component({
  selector: 'ostrel-header-dropdown-notifications',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderDropdownNotificationsComponent {}

@Component({
  selector: 'ostrel-header-dropdown-account',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderDropdownAccountComponent {}

@Component({
  selector: 'ostrel-header-logged-out',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderLoggedOutComponent {}
