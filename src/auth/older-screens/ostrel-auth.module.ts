import { type ModuleWithProviders, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AuthModule, MODAL_SERVICE, type ProvidedAuthConfig, TOAST_MANAGER_SERVICE } from '~/auth/core';
import { OstrelAuthDialogsModule, OstrelAuthModalService, OstrelAuthToastService } from './dialogs';
import { OstrelMfaDialogsModule } from './mfa/mfa-dialogs.module';
import { OSTREL_AUTH_ROUTES } from './ostrel-auth.routes';

/** The sign-in screens in the older look, over the sign-in library, which comes with them. */
@NgModule({
  imports: [AuthModule, OstrelAuthDialogsModule, OstrelMfaDialogsModule, RouterModule.forChild(OSTREL_AUTH_ROUTES)],
  exports: [AuthModule],
  providers: [
    { provide: MODAL_SERVICE, useClass: OstrelAuthModalService },
    { provide: TOAST_MANAGER_SERVICE, useClass: OstrelAuthToastService },
  ],
})
export class OstrelAuthModule {
  /** For the root of an app, with its configuration. */
  static forRoot(config: ProvidedAuthConfig): ModuleWithProviders<OstrelAuthModule> {
    return { ngModule: OstrelAuthModule, providers: AuthModule.forRoot(config).providers };
  }
}
