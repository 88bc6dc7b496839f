import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { TitlesModule } from '~/shared';
import { SolvanceStylingModule } from '~/ui/solvance';
import { FeedbackComponent } from './feedback.component';
import { MessageFormModule } from './message-form.module';

@NgModule({
  declarations: [FeedbackComponent],
  imports: [
    I18nPipeModule.forChild('feedback'),
    IonContent,
    MessageFormModule,
    RouterModule.forChild([{ path: '', component: FeedbackComponent }]),
    SolvanceStylingModule,
    TitlesModule,
  ],
})
export class FeedbackModule {}
