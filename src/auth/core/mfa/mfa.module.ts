import { NgModule } from '@angular/core';
import { StoreModule } from '@ngrx/store';
import { MFA_FEATURE, mfaReducer } from './mfa.reducer';

/** The second factor: its state and its effects. */
@NgModule({ imports: [StoreModule.forFeature(MFA_FEATURE, mfaReducer)] })
export class MfaModule {}
