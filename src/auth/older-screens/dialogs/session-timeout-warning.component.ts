/*
 * Supplies the sign-in library's timeout dialog with its template and with the rounding of
 * minutes.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { SessionTimeoutDialog } from '~/auth/core';

@Component({
  selector: 'session-timeout-warning',
  standalone: false,
  templateUrl: './session-timeout-warning.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelSessionTimeoutWarningComponent extends SessionTimeoutDialog {
  /**
   * Cuts the fraction off: with 125 seconds left, about 2.08 minutes become 2.
   */
  protected minuteConvert(minutes: number): number {
    return Math.floor(minutes);
  }
}
