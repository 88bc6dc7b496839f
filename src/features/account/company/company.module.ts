import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { TitlesModule } from '~/shared';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceIconModule,
  SolvanceInputModule,
  SolvanceStylingModule,
} from '~/ui/solvance';
import { CompanySignModule } from '../company-sign/company-sign.module';
import { CompanyComponent } from './company.component';

@NgModule({
  declarations: [CompanyComponent],
  imports: [
    AsyncPipe,
    CompanySignModule,
    I18nPipeModule.forChild('company-page'),
    IonContent,
    RouterModule.forChild([{ path: '', pathMatch: 'full', component: CompanyComponent }]),
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    TitlesModule,
  ],
})
export class CompanyModule {}
