import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthNavigation } from '../session/navigation';
import { PasswordFacade } from './password.facade';

/** The page to which the link in a password mail leads. */
@Component({
  selector: 'osso-reset-password-verify',
  standalone: false,
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoResetPasswordVerifyComponent {
  constructor() {
    const id = inject(ActivatedRoute).snapshot.queryParamMap.get('VerificationID');
    if (id) inject(PasswordFacade).validateResetPasswordId(id);
    else inject(AuthNavigation).open(inject(AUTHENTICATION_CONFIG).common.loginRoute, { replaceUrl: true });
  }
}
