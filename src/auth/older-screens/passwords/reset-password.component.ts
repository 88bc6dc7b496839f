import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ResetPasswordScreen } from '~/auth/core';

@Component({
  selector: 'osso-reset-password',
  standalone: false,
  templateUrl: './reset-password.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelOssoResetPasswordComponent extends ResetPasswordScreen {}
