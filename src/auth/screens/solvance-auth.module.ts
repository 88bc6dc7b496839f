import { type ModuleWithProviders, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AuthModule, MODAL_SERVICE, type ProvidedAuthConfig, TOAST_MANAGER_SERVICE } from '~/auth/core';
import { SOLVANCE_CONFIG } from '~/ui/solvance';
import { SOLVANCE_DEFAULT_CONFIG, SOLVANCE_PROVIDED_CONFIG, solvanceAuthConfig } from './config';
import { LateAuthDialogs, LateAuthToasts } from './late';
import { SOLVANCE_AUTH_ROUTES } from './solvance-auth.routes';

/** The sign-in screens over the sign-in library, which comes with them. For the root of the app, through `forRoot`. */
@NgModule({
  imports: [AuthModule, RouterModule.forChild(SOLVANCE_AUTH_ROUTES)],
  exports: [AuthModule],
  providers: [
    { provide: SOLVANCE_CONFIG, useValue: { brandingV3: true } },
    { provide: MODAL_SERVICE, useExisting: LateAuthDialogs },
    { provide: TOAST_MANAGER_SERVICE, useExisting: LateAuthToasts },
  ],
})
export class SolvanceAuthModule {
  static forRoot(appConfig: ProvidedAuthConfig): ModuleWithProviders<SolvanceAuthModule> {
    const config = solvanceAuthConfig(appConfig);
    return {
      ngModule: SolvanceAuthModule,
      providers: [
        { provide: SOLVANCE_PROVIDED_CONFIG, useValue: appConfig },
        { provide: SOLVANCE_DEFAULT_CONFIG, useValue: config },
        AuthModule.forRoot(config).providers ?? [],
      ],
    };
  }
}
