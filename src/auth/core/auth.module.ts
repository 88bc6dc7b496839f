import { type ModuleWithProviders, NgModule } from '@angular/core';
import { StoreModule } from '@ngrx/store';
import type { ProvidedAuthConfig } from './config/auth-config';
import { PROVIDED_CONFIG } from './config/tokens';
import { AuthToastModule } from './labels/auth-toast.module';
import { MfaModule } from './mfa/mfa.module';
import { OssoModule } from './osso/osso.module';
import { AUTHENTICATION_FEATURE, authenticationReducer } from './session/authentication.reducer';

/**
 * The sign-in library. It draws no screens: dialogs, toasts and support addresses come through `MODAL_SERVICE`,
 * `TOAST_MANAGER_SERVICE` and `SUPPORT_EMAIL_SERVICE`. Its services exist once in the app, wherever the module is imported.
 */
@NgModule({
  imports: [StoreModule.forFeature(AUTHENTICATION_FEATURE, authenticationReducer), MfaModule, OssoModule, AuthToastModule],
  exports: [MfaModule, OssoModule, AuthToastModule],
})
export class AuthModule {
  /** For the root of the app, with its configuration. */
  static forRoot(config: ProvidedAuthConfig): ModuleWithProviders<AuthModule> {
    return { ngModule: AuthModule, providers: [{ provide: PROVIDED_CONFIG, useValue: config }] };
  }
}
