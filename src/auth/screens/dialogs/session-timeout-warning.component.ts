/*
 * Draws the warning before a session ends, taking its behaviour from SessionTimeoutDialog and
 * sharing one unscoped stylesheet with the lockout dialog.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { SessionTimeoutDialog } from '~/auth/core';

@Component({
  selector: 'session-timeout-warning',
  standalone: false,
  templateUrl: './session-timeout-warning.component.html',
  styleUrl: './dialogs.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SessionTimeoutWarningComponent extends SessionTimeoutDialog {}
