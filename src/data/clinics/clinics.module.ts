import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { ClinicEffects, ClinicsEffects } from './clinics.effects';
import { clinicFeature, clinicsFeature } from './clinics.store';

@NgModule({ imports: [StoreModule.forFeature(clinicFeature), EffectsModule.forFeature([ClinicEffects])] })
export class ClinicStoreModule {}

@NgModule({ imports: [StoreModule.forFeature(clinicsFeature), EffectsModule.forFeature([ClinicsEffects])] })
export class ClinicsStoreModule {}
