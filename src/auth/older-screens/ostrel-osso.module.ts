import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { AuthGuard, ResetPasswordGuard } from '~/auth/core';
import { KvrIconModule } from '~/ui/ostrelos';
import {
  OssoForgotPasswordComponent,
  OstrelOssoExpiredPasswordComponent,
  OstrelOssoLockoutComponent,
  OstrelOssoResetPasswordComponent,
} from './passwords';
import { OssoUserProfileComponent } from './profile';
import { OstrelAuthPartsModule } from './parts';

const routes: Routes = [
  { path: 'expired-password', component: OstrelOssoExpiredPasswordComponent },
  { path: 'forgot-password', component: OssoForgotPasswordComponent },
  { path: 'reset-password', component: OstrelOssoResetPasswordComponent, canActivate: [ResetPasswordGuard] },
  { path: 'lockout', component: OstrelOssoLockoutComponent },
  { path: 'user-profile', component: OssoUserProfileComponent, canActivate: [AuthGuard] },
];

/** The password pages and the profile. */
@NgModule({
  declarations: [
    OssoForgotPasswordComponent,
    OssoUserProfileComponent,
    OstrelOssoExpiredPasswordComponent,
    OstrelOssoLockoutComponent,
    OstrelOssoResetPasswordComponent,
  ],
  imports: [KvrIconModule, OstrelAuthPartsModule, RouterModule.forChild(routes)],
})
export class OstrelOssoModule {}
