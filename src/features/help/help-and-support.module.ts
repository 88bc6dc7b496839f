import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { MultilineButtonModule, TitlesModule } from '~/shared';
import { HelpAndSupportComponent } from './help-and-support.component';

@NgModule({
  declarations: [HelpAndSupportComponent],
  imports: [
    AsyncPipe,
    I18nPipeModule.forChild('help-and-support'),
    IonContent,
    MultilineButtonModule,
    RouterModule.forChild([{ path: '', component: HelpAndSupportComponent }]),
    TitlesModule,
  ],
})
export class HelpAndSupportModule {}
