import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SolvanceFormFieldModule, SolvanceIconModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { EyeModule } from '../eye';
import { NewPasswordComponent } from './new-password.component';
import { PasswordFieldComponent } from './password-field.component';

@NgModule({
  declarations: [NewPasswordComponent, PasswordFieldComponent],
  imports: [
    EyeModule,
    ReactiveFormsModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceStylingModule,
  ],
  exports: [NewPasswordComponent],
})
export class NewPasswordModule {}
