import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { I18nPipeModule } from '~/mobile-platform';
import { AppointmentsEffects } from './appointments.effects';
import { appointmentsFeature } from './appointments.store';

@NgModule({
  imports: [
    StoreModule.forFeature(appointmentsFeature),
    EffectsModule.forFeature([AppointmentsEffects]),
    I18nPipeModule.forChild('appointments'),
  ],
})
export class AppointmentsStoreModule {}
