import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { AuthToastModule } from '../labels/auth-toast.module';
import { MfaEffects } from './mfa.effects';
import { MFA_FEATURE, mfaReducer } from '../store/mfa.reducer';

/** The second factor: its state and its effects. */
@NgModule({ imports: [AuthToastModule, StoreModule.forFeature(MFA_FEATURE, mfaReducer), EffectsModule.forFeature(MfaEffects)] })
export class MfaModule {}
