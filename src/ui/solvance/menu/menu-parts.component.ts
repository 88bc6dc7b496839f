/*
 * Gives the core label and item directives an element and a template, and leaves their behaviour
 * to the base classes.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { MenuItemDirective, MenuLabelDirective } from '~/ui/core';

@Component({
  selector: 'solvance-menu-label',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: MenuLabelDirective, useExisting: SolvanceMenuLabelComponent }],
})
export class SolvanceMenuLabelComponent extends MenuLabelDirective {}

/**
 * The inner `ng-template` draws nothing where the item stands. `useExisting` makes a query for the
 * base class find this same instance.
 */
@Component({
  selector: 'solvance-menu-item',
  standalone: false,
  template: '<ng-template><ng-content /></ng-template>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: MenuItemDirective, useExisting: SolvanceMenuItemComponent }],
})
export class SolvanceMenuItemComponent extends MenuItemDirective {}
