import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { FieldsModule } from '~/fields';
import { I18nPipeModule, ValueListModule } from '~/mobile-platform';
import { LoadFailedModule, TitlesModule } from '~/shared';
import { SolvanceButtonModule, SolvanceFormFieldModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { PersonalInformationComponent } from './personal-information.component';

@NgModule({
  declarations: [PersonalInformationComponent],
  imports: [
    AsyncPipe,
    FieldsModule,
    I18nPipeModule.forChild('personal-information'),
    IonContent,
    IonSpinner,
    LoadFailedModule,
    ReactiveFormsModule,
    RouterModule.forChild([{ path: '', pathMatch: 'full', component: PersonalInformationComponent }]),
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    TitlesModule,
    ValueListModule,
  ],
})
export class PersonalInformationModule {}
