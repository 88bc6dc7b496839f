import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { I18nPipeModule } from '~/mobile-platform';
import { SolvanceStylingModule } from '~/ui/solvance';
import { QuarlModule } from '~/widget-core';
import { SolvanceAuthSharedModule } from '../../frame';
import { RegistrationCustomComponent } from './registration-custom.component';

/** The registration page of companies that have one of their own. */
@NgModule({
  declarations: [RegistrationCustomComponent],
  imports: [
    I18nPipeModule.forChild('registration'),
    QuarlModule,
    RouterModule.forChild([{ path: '', component: RegistrationCustomComponent }]),
    SolvanceAuthSharedModule,
    SolvanceStylingModule,
  ],
})
export class CustomRegistrationModule {}
