/*
 * Defines elements that pass on whatever is put inside them and draw nothing of their own. The
 * icon holder does more: it has the role of a list item and offers the icons in its content as a
 * signal. None is standalone, so a module has to declare them before a template can use them.
 */
import { ChangeDetectionStrategy, Component, contentChildren } from '@angular/core';
import { SolvanceIconComponent } from '../icon';

// Each component marks the content for one slot of the header, which ignores the title and the menu trigger.

/** Holds up to three icons. */
@Component({
  selector: 'solvance-header-icon-items',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'listitem' },
})
export class SolvanceHeaderIconItemsComponent {
  /**
   * Finds icons at any depth, not just direct children, and is updated as they come and go.
   */
  readonly icons = contentChildren(SolvanceIconComponent, { descendants: true });
}

/**
 * This component and those after it differ only in selector and class. They stay separate because
 * an Angular content query tells them apart by class. The projected content keeps the bindings and
 * styles of the template that wrote it.
 */
@Component({
  selector: 'solvance-header-side-navigation',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderSideNavigationComponent {}

@Component({
  selector: 'solvance-header-logo',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderLogoComponent {}

@Component({
  selector: 'solvance-header-links',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderLinksComponent {}

@Component({
  selector: 'solvance-header-dropdown-notifications',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderDropdownNotificationsComponent {}

@Component({
  selector: 'solvance-header-dropdown-account',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderDropdownAccountComponent {}

@Component({
  selector: 'solvance-header-logged-out',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderLoggedOutComponent {}

@Component({
  selector: 'solvance-header-title',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderTitleComponent {}

@Component({
  selector: 'solvance-header-menu-trigger',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderMenuTriggerComponent {}
