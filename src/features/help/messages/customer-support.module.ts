import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { TitlesModule } from '~/shared';
import { SolvanceStylingModule } from '~/ui/solvance';
import { CustomerSupportComponent } from './customer-support.component';
import { MessageFormModule } from './message-form.module';

@NgModule({
  declarations: [CustomerSupportComponent],
  imports: [
    AsyncPipe,
    I18nPipeModule.forChild('customer-support'),
    IonContent,
    MessageFormModule,
    RouterModule.forChild([{ path: '', component: CustomerSupportComponent }]),
    SolvanceStylingModule,
    TitlesModule,
  ],
})
export class CustomerSupportModule {}
