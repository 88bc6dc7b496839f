/*
 * Ties the medication pages to their routes, stores, texts and shared building blocks, so that
 * loading this one module is enough to show them. The frequency field is declared alongside the
 * pages but has no route, as it is a form field and not a page.
 */
import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { FamilyMembersStoreModule } from '~/data/family-members';
import { PickerFieldModule } from '~/fields';
import { I18nPipeModule, ImagePipeModule, TCDatePipeModule } from '~/mobile-platform';
import { AppSharedModule } from '~/shared';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceInputModule,
  SolvanceRadioModule,
  SolvanceSlideToggleModule,
  SolvanceStylingModule,
} from '~/ui/solvance';
import { MedicationsComponent } from './day/medications.component';
import { MedicationsDetailsComponent } from './details/medications-details.component';
import { FrequencyFieldComponent } from './form/frequency-field.component';
import { MedicationsFormComponent } from './form/medications-form.component';
import { MedicationsManageComponent } from './manage/medications-manage.component';
import { MedicationTextsService } from './medication-texts.service';
import { MEDICATIONS_ROUTES } from './medications.routes';
import { MedicationsStoreModule, MedicationStoreModule } from '~/data/medications';

@NgModule({
  declarations: [
    FrequencyFieldComponent,
    MedicationsComponent,
    MedicationsDetailsComponent,
    MedicationsFormComponent,
    MedicationsManageComponent,
  ],
  imports: [
    CommonModule,
    ReactiveFormsModule,
    IonContent,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceRadioModule,
    SolvanceSlideToggleModule,
    SolvanceStylingModule,
    AppSharedModule,
    I18nPipeModule.forChild('medications'),
    RouterModule.forChild(MEDICATIONS_ROUTES),
    MedicationsStoreModule,
    MedicationStoreModule,
    FamilyMembersStoreModule,
    TCDatePipeModule,
    ImagePipeModule,
    PickerFieldModule,
  ],
  providers: [MedicationTextsService],
})
export class MedicationsModule {}
