import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { SolvanceStylingModule } from '~/ui/solvance';
import { QuarlModule } from '~/widget-core';
import { RegistrationCustomComponent } from './registration-custom.component';

/** The registration page of companies that have one of their own. */
@NgModule({
  declarations: [RegistrationCustomComponent],
  imports: [
    I18nPipeModule.forChild('registration'),
    IonContent,
    QuarlModule,
    RouterModule.forChild([{ path: '', component: RegistrationCustomComponent }]),
    SolvanceStylingModule,
  ],
})
export class CustomRegistrationModule {}
