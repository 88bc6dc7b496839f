import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { ResetPasswordGuard } from '~/auth/core';
import { SolvanceStylingModule } from '~/ui/solvance';
import { SolvanceAuthSharedModule } from '../frame';
import { OssoExpiredPasswordComponent } from './expired-password.component';
import { SolvanceAuthForgotPasswordComponent } from './forgot-password.component';
import { OssoLockoutComponent } from './lockout.component';
import { NewPasswordModule } from './new-password.module';
import { OssoResetPasswordComponent } from './reset-password.component';

/** The screens for members who can't sign in with the password that they have. */
@NgModule({
  declarations: [
    OssoExpiredPasswordComponent,
    OssoLockoutComponent,
    OssoResetPasswordComponent,
    SolvanceAuthForgotPasswordComponent,
  ],
  imports: [
    NewPasswordModule,
    ReactiveFormsModule,
    RouterModule.forChild([
      { path: 'forgot-password', component: SolvanceAuthForgotPasswordComponent },
      { path: 'reset-password', component: OssoResetPasswordComponent, canActivate: [ResetPasswordGuard] },
      { path: 'expired-password', component: OssoExpiredPasswordComponent },
      { path: 'lockout', component: OssoLockoutComponent },
    ]),
    SolvanceAuthSharedModule,
    SolvanceStylingModule,
  ],
})
export class SolvancePasswordModule {}
