/*
 * Gives the lockout dialog of the sign-in library its template and styles; the behaviour comes
 * from LockoutDialog, as the class body is empty.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { LockoutDialog } from '~/auth/core';

@Component({
  selector: 'mfa-lockout-modal',
  standalone: false,
  templateUrl: './lockout.component.html',
  styleUrl: './dialogs.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaLockoutModalComponent extends LockoutDialog {}
