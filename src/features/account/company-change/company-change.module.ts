import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { TitlesModule } from '~/shared';
import { SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { CompanyChangeComponent } from './company-change.component';

@NgModule({
  declarations: [CompanyChangeComponent],
  imports: [
    I18nPipeModule.forChild('company-change'),
    IonContent,
    ReactiveFormsModule,
    RouterModule.forChild([{ path: '', component: CompanyChangeComponent }]),
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    TitlesModule,
  ],
})
export class CompanyChangeModule {}
