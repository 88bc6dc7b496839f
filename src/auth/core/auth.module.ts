import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { type ModuleWithProviders, NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import type { ProvidedAuthConfig } from './config/auth-config';
import { PROVIDED_CONFIG } from './config/tokens';
import { AuthInterceptor } from './http/auth.interceptor';
import { AuthLoginVerifyComponent } from './http/login-verify.component';
import { AuthToastModule } from './labels/auth-toast.module';
import { MfaModule } from './mfa/mfa.module';
import { OssoModule } from './osso/osso.module';
import { AuthenticationEffects } from './session/authentication.effects';
import { AUTHENTICATION_FEATURE, authenticationReducer } from './store/authentication.reducer';

/**
 * The sign-in library. It has no screens: dialogs, toasts and support addresses come through `MODAL_SERVICE`,
 * `TOAST_MANAGER_SERVICE` and `SUPPORT_EMAIL_SERVICE`, and `TEXTS_READY` tells when its texts are translated. Its services exist
 * once in the app, wherever the module is imported.
 */
@NgModule({
  declarations: [AuthLoginVerifyComponent],
  imports: [
    StoreModule.forFeature(AUTHENTICATION_FEATURE, authenticationReducer),
    EffectsModule.forFeature(AuthenticationEffects),
    MfaModule,
    OssoModule,
    AuthToastModule,
  ],
  exports: [AuthLoginVerifyComponent, MfaModule, OssoModule, AuthToastModule],
  providers: [{ provide: HTTP_INTERCEPTORS, useExisting: AuthInterceptor, multi: true }],
})
export class AuthModule {
  /** For the root of the app, with its configuration. */
  static forRoot(config: ProvidedAuthConfig): ModuleWithProviders<AuthModule> {
    return { ngModule: AuthModule, providers: [{ provide: PROVIDED_CONFIG, useValue: config }] };
  }
}
