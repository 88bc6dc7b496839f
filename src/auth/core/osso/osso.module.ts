import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { AuthToastModule } from '../labels/auth-toast.module';
import { OstrelLoginFormComponent } from './login-form.component';
import { OssoEffects } from './osso.effects';
import { OSSO_FEATURE, ossoReducer } from '../store/osso.reducer';
import { OssoResetPasswordVerifyComponent } from './reset-password-verify.component';

/** Single sign-on: its state, its effects and the sign-in form. */
@NgModule({
  declarations: [OstrelLoginFormComponent, OssoResetPasswordVerifyComponent],
  imports: [
    ReactiveFormsModule,
    AuthToastModule,
    StoreModule.forFeature(OSSO_FEATURE, ossoReducer),
    EffectsModule.forFeature(OssoEffects),
  ],
  exports: [OstrelLoginFormComponent, OssoResetPasswordVerifyComponent],
})
export class OssoModule {}
