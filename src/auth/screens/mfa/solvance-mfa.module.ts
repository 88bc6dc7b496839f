import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { AuthGuard, MfaPagesGuard } from '~/auth/core';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceInputModule,
  SolvanceRadioModule,
  SolvanceSelectModule,
  SolvanceStylingModule,
} from '~/ui/solvance';
import { SolvanceAuthSharedModule } from '../frame';
import { MfaAccountVerifyComponent } from './account-verify.component';
import { MfaContactMethodComponent } from './contact-method.component';
import { MfaResendCodeBottomSheetTemplateComponent } from './resend-code-sheet.component';

/** The screens of the second factor. */
@NgModule({
  declarations: [MfaAccountVerifyComponent, MfaContactMethodComponent, MfaResendCodeBottomSheetTemplateComponent],
  imports: [
    FormsModule,
    NgTemplateOutlet,
    ReactiveFormsModule,
    RouterModule.forChild([
      { path: 'contact-method', component: MfaContactMethodComponent, canActivate: [MfaPagesGuard, AuthGuard] },
    ]),
    SolvanceAuthSharedModule,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceRadioModule,
    SolvanceSelectModule,
    SolvanceStylingModule,
  ],
})
export class SolvanceMfaModule {}
