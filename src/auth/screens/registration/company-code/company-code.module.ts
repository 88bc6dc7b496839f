import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { I18nPipeModule } from '~/mobile-platform';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceIconModule,
  SolvanceInputModule,
  SolvanceStylingModule,
  SolvanceTooltipModule,
} from '~/ui/solvance';
import { RegistrationComponent } from './registration.component';

/** The company-code form for the login page, whose texts it shows. */
@NgModule({
  declarations: [RegistrationComponent],
  imports: [
    I18nPipeModule,
    ReactiveFormsModule,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    SolvanceTooltipModule,
  ],
  exports: [RegistrationComponent],
})
export class CompanyCodeModule {}
