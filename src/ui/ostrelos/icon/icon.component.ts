/*
 * Draws an icon by joining a prefix and a symbol name into a reference. The icon and its badge
 * have separate prefix streams, because they come from different sprites and may be inlined at
 * different times.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation, inject } from '@angular/core';
import { of } from 'rxjs';
import { KvrIconConfig } from './icon-config';
import { injectIconPrefix } from './icon-prefix';

/** A symbol of the icon sprite, with a small one of the badge sprite over it if asked for. */
@Component({
  selector: 'ostrel-icon',
  standalone: false,
  templateUrl: './icon.component.html',
  styleUrl: './icon.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrIconComponent {
  private readonly embedded = inject(KvrIconConfig, { optional: true });

  @Input() icon = '';
  @Input() size = 'lg';
  @Input() theme = 'default';
  @Input() customClass = '';
  @Input() role = 'img';
  @Input() alt?: string;
  @Input() ariaHidden?: boolean;
  @Input() badgeIcon?: string;
  @Input() badgeSize = 'md';
  @Input() badgeTheme = 'default';
  @Input() badgeCustomClass = '';
  @Input() badgeAlt?: string;

  /**
   * With the prefix "app-", the icon "home" refers to "#app-home". The embedded field has to stand
   * above this one, since initialisers run in order.
   */
  protected readonly iconPrefix$ = this.embedded?.iconEmbeddedSvg
    ? of(`#${this.embedded.iconIdPrefix}`)
    : injectIconPrefix('icon');
  /**
   * The host's embedded icons don't cover badges, so these take the usual way even then.
   */
  protected readonly badgePrefix$ = injectIconPrefix('badge');
}
