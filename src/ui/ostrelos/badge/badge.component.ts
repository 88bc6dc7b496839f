/*
 * Renders projected text in a single element whose look depends wholly on class names built from
 * the inputs.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** A pill with a short text in capitals. */
@Component({
  selector: 'ostrel-badge',
  standalone: false,
  template: '<div [class]="classes"><ng-content /></div>',
  styleUrl: './badge.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrBadgeComponent {
  @Input() size = 'xxsm';
  @Input() theme = 'default';
  @Input() borderTheme = 'default';
  @Input() customClass = '';

  /**
   * With the defaults, this holds "kvr-c-badge--xxsm", "kvr-t-badge--default" and
   * "kvr-t-badge--border-default"; `customClass` comes last and is added as it is.
   */
  protected get classes(): string {
    const themes = `kvr-t-badge--${this.theme} kvr-t-badge--border-${this.borderTheme}`;
    return `kvr-c-badge kvr-c-badge--${this.size} kvr-c-badge--border ${themes} ${this.customClass}`;
  }
}
