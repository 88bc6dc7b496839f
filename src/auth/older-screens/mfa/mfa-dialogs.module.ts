import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PressableDirective } from '~/ui/core';
import { KvrAlertModule, KvrButtonModule, KvrIconModule, KvrModalModule } from '~/ui/ostrelos';
import { MfaChallengeComponent } from './challenge/challenge.component';
import { MfaContactMethodFormComponent } from './challenge/contact-method-form.component';
import { MfaEnterCodeComponent } from './challenge/enter-code.component';
import { MfaSelectContactComponent } from './challenge/select-contact.component';
import { MfaContactInputFormComponent } from './contacts/contact-input-form.component';
import { MfaContactInputRowComponent } from './contacts/contact-input-row.component';
import { MfaContactInputComponent } from './contacts/contact-input.component';
import { MfaConfirmationModalComponent } from './enrolment/confirmation-modal.component';
import { MfaEnrollComponent } from './enrolment/enroll.component';
import { MfaIntroductionComponent } from './enrolment/introduction.component';
import { MfaUpdateContactComponent } from './enrolment/update-contact.component';
import { MfaHeaderComponent } from './header.component';
import { OstrelMfaLockoutModalComponent } from './lockout/lockout.component';

/** The content of the dialogs of the second factor. */
@NgModule({
  declarations: [
    MfaChallengeComponent,
    MfaConfirmationModalComponent,
    MfaContactInputComponent,
    MfaContactInputFormComponent,
    MfaContactInputRowComponent,
    MfaContactMethodFormComponent,
    MfaEnrollComponent,
    MfaEnterCodeComponent,
    MfaHeaderComponent,
    MfaIntroductionComponent,
    MfaSelectContactComponent,
    MfaUpdateContactComponent,
    OstrelMfaLockoutModalComponent,
  ],
  imports: [KvrAlertModule, KvrButtonModule, KvrIconModule, KvrModalModule, PressableDirective, ReactiveFormsModule],
  exports: [MfaContactMethodFormComponent],
})
export class OstrelMfaDialogsModule {}
