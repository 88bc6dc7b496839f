/*
 * Wraps the design library's button at full width, passing the inputs through and projecting the
 * label.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { SolvanceSpacingMap } from '~/ui/solvance';

/** The wide button at the end of a sign-in screen. */
@Component({
  selector: 'solvance-auth-button',
  standalone: false,
  template: `
    <button
      solvance-button
      [type]="type"
      [variant]="variant"
      [color]="color"
      [expand]="true"
      [disabled]="disabled"
      [solvanceSpacing]="{ mt: spaceAbove }"
    >
      <ng-content />
    </button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceAuthButtonComponent {
  /**
   * Defaults to button because a plain HTML button inside a form would submit it; a screen that
   * wants that must say submit.
   */
  @Input() type: 'button' | 'submit' = 'button';
  @Input() variant: 'basic' | 'outline' | 'text' = 'basic';
  @Input() color = 'primary';
  @Input() disabled = false;
  @Input() spaceAbove: SolvanceSpacingMap['mt'] = 's32';
}
