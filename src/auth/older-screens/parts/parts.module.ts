import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { KvrButtonModule } from '~/ui/ostrelos';
import { OstrelAuthSharedModule } from '../frame';
import { OstrelEmailFieldComponent } from './email-field.component';
import { AuthMessageComponent } from './message.component';
import { OstrelNewPasswordComponent } from './new-password.component';
import { AuthSubmitComponent } from './submit.component';
import { AuthSupportLineComponent } from './support-line.component';
import { AuthToLoginDirective } from './to-login.directive';

const parts = [
  AuthMessageComponent,
  AuthSubmitComponent,
  AuthSupportLineComponent,
  AuthToLoginDirective,
  OstrelEmailFieldComponent,
  OstrelNewPasswordComponent,
];

/** The parts that the pages about passwords and registration have in common, with the frame and the modules for forms. */
@NgModule({
  declarations: parts,
  imports: [KvrButtonModule, OstrelAuthSharedModule, ReactiveFormsModule],
  exports: [...parts, KvrButtonModule, OstrelAuthSharedModule, ReactiveFormsModule],
})
export class OstrelAuthPartsModule {}
