import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import type { Observable } from 'rxjs';
import { AuthFacade, injectLabels } from '~/auth/core';

/** Warns an inactive member that the session is about to end, and lets them stay. */
@Component({
  selector: 'session-timeout-warning',
  standalone: false,
  templateUrl: './session-timeout-warning.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelSessionTimeoutWarningComponent {
  private readonly facade = inject(AuthFacade);

  /** The seconds left. */
  @Input() timer?: Observable<number | null>;

  protected readonly labels = injectLabels('SESSION_TIMEOUT');

  protected logout(): void {
    this.facade.logout();
  }

  /** The restarted timers close the dialog. */
  protected continue(): void {
    this.facade.resetSessionTimeout();
  }

  protected minuteConvert(minutes: number): number {
    return Math.floor(minutes);
  }
}
