import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { LabelService, RegistrationFacade, Stage } from '~/auth/core';
import { SOLVANCE_AUTHENTICATION_CONFIG } from '../../config';

/** Opened by the mailed link: confirms the account. */
@Component({
  selector: 'osso-registration-verify',
  standalone: false,
  template: `
    <solvance-auth-container [goBackButton]="false">
      <div [solvanceSpacing]="{ pt: 's56' }">
        <solvance-auth-title>{{ labels().MAIN_TITLE }}</solvance-auth-title>
        @switch (status()) {
          @case (Stage.SUCCESS) {
            <solvance-auth-description>{{ labels().SUCCESS_MESSAGE }}</solvance-auth-description>
            <solvance-auth-to-login>{{ labels().LOGIN_BUTTON }}</solvance-auth-to-login>
          }
          @case (Stage.FAILURE) {
            <solvance-auth-description>{{ labels().FAILED_MESSAGE }}</solvance-auth-description>
            <solvance-auth-to-login>{{ labels().RETURN_BUTTON }}</solvance-auth-to-login>
          }
        }
      </div>
    </solvance-auth-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoRegistrationVerifyComponent {
  private readonly registration = inject(RegistrationFacade);

  protected readonly labels = toSignal(inject(LabelService).getLabels('REGISTRATION_VALIDATION'), { requireSync: true });
  protected readonly Stage = Stage;
  protected readonly status = toSignal(this.registration.verifyRegistrationIdStatus$);

  constructor() {
    const id = inject(ActivatedRoute).snapshot.queryParamMap.get('VerificationID');
    const { loginRoute } = inject(SOLVANCE_AUTHENTICATION_CONFIG).common;
    if (id) this.registration.validateRegistrationId(id);
    else void inject(Router).navigate([loginRoute], { replaceUrl: true });
  }
}
