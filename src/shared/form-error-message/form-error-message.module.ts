import { NgModule } from '@angular/core';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { FormErrorMessageComponent } from './form-error-message.component';

@NgModule({
  declarations: [FormErrorMessageComponent],
  imports: [SolvanceIconModule, SolvanceStylingModule],
  exports: [FormErrorMessageComponent],
})
export class FormErrorMessageModule {}
