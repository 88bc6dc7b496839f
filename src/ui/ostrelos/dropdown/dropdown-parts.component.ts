/*
 * Gives the shared menu directives their element names and templates. Each part provides itself
 * under its base class with `useExisting`, so a lookup by that class yields this very instance and
 * not a second one.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { MenuItemDirective, MenuLabelDirective } from '~/ui/core';

@Component({
  selector: 'ostrel-dropdown-label',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: MenuLabelDirective, useExisting: KvrDropdownLabelComponent }],
})
export class KvrDropdownLabelComponent extends MenuLabelDirective {}

/**
 * The entry's content sits in a template, so it does not appear where the item stands but where
 * that template is rendered.
 */
@Component({
  selector: 'ostrel-dropdown-item',
  standalone: false,
  template: '<ng-template><ng-content /></ng-template>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: MenuItemDirective, useExisting: KvrDropdownItemComponent }],
})
export class KvrDropdownItemComponent extends MenuItemDirective {}
