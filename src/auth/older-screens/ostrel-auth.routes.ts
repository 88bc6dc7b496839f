import type { Routes } from '@angular/router';
import { AuthLoginVerifyComponent, OssoResetPasswordVerifyComponent } from '~/auth/core';

/** The addresses of the sign-in screens, which mails and the identity provider know. The screens load when they open. */
export const OSTREL_AUTH_ROUTES: Routes = [
  { path: 'login-verify', component: AuthLoginVerifyComponent },
  {
    path: 'osso',
    children: [
      { path: 'reset-password-verify', component: OssoResetPasswordVerifyComponent },
      {
        path: 'registration',
        loadChildren: () => import('./registration').then(({ OstrelRegistrationModule }) => OstrelRegistrationModule),
      },
      { path: '', loadChildren: () => import('./ostrel-osso.module').then(({ OstrelOssoModule }) => OstrelOssoModule) },
    ],
  },
  { path: 'mfa', loadChildren: () => import('./mfa/ostrel-mfa.module').then(({ OstrelMfaModule }) => OstrelMfaModule) },
];
