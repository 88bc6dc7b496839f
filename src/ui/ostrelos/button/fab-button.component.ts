/*
 * Draws an icon with a text for screen readers beside it, on a link or a button. The icon itself
 * is hidden from them, so that text is the control's name.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { KvrButtonHostDirective } from './button-host.directive';

/** A round, raised button with nothing but an icon. */
@Component({
  selector: 'a[ostrel-fab-button], button[ostrel-fab-button]',
  standalone: false,
  template: `
    <span class="show-for-sr">{{ alt || icon }}</span>
    <ostrel-icon [icon]="icon ?? ''" [ariaHidden]="true" [size]="size === 'lg' ? 'xlg' : 'lg'" />
  `,
  styleUrl: './fab-button.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.kvr-c-fab-button--flex]': 'isAnchor' },
})
export class KvrFabButtonComponent extends KvrButtonHostDirective {
  protected readonly kind = 'fab-button';

  /**
   * Also picks the icon's size: `lg` gives `xlg`, and any other value gives `lg`.
   */
  @Input() size = 'lg';
  @Input() alt?: string;
}
