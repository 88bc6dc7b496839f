/*
 * Puts an icon and its hidden text on a link or button, and leaves classes and disabling to the
 * base directive.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { KvrButtonHostDirective } from './button-host.directive';

/** A round, flat button with nothing but an icon. */
@Component({
  selector: 'a[ostrel-icon-button], button[ostrel-icon-button]',
  standalone: false,
  template: `
    <span class="show-for-sr">{{ alt || icon }}</span>
    <ostrel-icon [icon]="icon ?? ''" [ariaHidden]="true" />
  `,
  styleUrl: './icon-button.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrIconButtonComponent extends KvrButtonHostDirective {
  protected readonly kind = 'icon-button';

  /**
   * Changes only the class of the host; unlike in the raised button, the icon gets no size from
   * it.
   */
  @Input() size = 'lg';
  @Input() alt?: string;
}
