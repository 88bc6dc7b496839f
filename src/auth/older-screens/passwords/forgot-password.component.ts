import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ForgotPasswordScreen } from '~/auth/core';

@Component({
  selector: 'osso-forgot-password',
  standalone: false,
  templateUrl: './forgot-password.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoForgotPasswordComponent extends ForgotPasswordScreen {}
