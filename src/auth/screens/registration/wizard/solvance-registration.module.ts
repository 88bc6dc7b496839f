import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { SolvanceCheckboxModule, SolvanceFormFieldModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { SolvanceAuthSharedModule } from '../../frame';
import { NewPasswordModule } from '../../password';
import { ConfirmStepComponent } from './confirm-step.component';
import { EmailStepComponent } from './email-step.component';
import { NameStepComponent } from './name-step.component';
import { PasswordStepComponent } from './password-step.component';
import { OssoRegistrationVerifyComponent } from './registration-verify.component';
import { OssoRegistrationComponent } from './registration.component';

/** From an invitation to a confirmed account. */
@NgModule({
  declarations: [
    ConfirmStepComponent,
    EmailStepComponent,
    NameStepComponent,
    OssoRegistrationComponent,
    OssoRegistrationVerifyComponent,
    PasswordStepComponent,
  ],
  imports: [
    NewPasswordModule,
    NgTemplateOutlet,
    ReactiveFormsModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: OssoRegistrationComponent },
      { path: 'confirm', component: ConfirmStepComponent },
      { path: 'verify', component: OssoRegistrationVerifyComponent },
    ]),
    SolvanceAuthSharedModule,
    SolvanceCheckboxModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
  ],
})
export class SolvanceRegistrationModule {}
