import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { I18nPipeModule } from '~/mobile-platform';
import { MedicationEffects } from './medication.effects';
import { medicationFeature } from './medication.store';
import { MedicationsEffects } from './medications.effects';
import { medicationsFeature } from './medications.store';

@NgModule({
  imports: [
    StoreModule.forFeature(medicationFeature),
    EffectsModule.forFeature([MedicationEffects]),
    I18nPipeModule.forChild('medications'),
  ],
})
export class MedicationStoreModule {}

@NgModule({ imports: [StoreModule.forFeature(medicationsFeature), EffectsModule.forFeature([MedicationsEffects])] })
export class MedicationsStoreModule {}
