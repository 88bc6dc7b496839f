import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { BottomZoneModule, MultilineButtonModule, TitlesModule } from '~/shared';
import { SelectLanguageComponent } from './select-language.component';

@NgModule({
  declarations: [SelectLanguageComponent],
  imports: [
    AsyncPipe,
    BottomZoneModule,
    I18nPipeModule.forChild('select-language'),
    IonContent,
    MultilineButtonModule,
    RouterModule.forChild([{ path: '', component: SelectLanguageComponent }]),
    TitlesModule,
  ],
})
export class SelectLanguageModule {}
