import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { AuthGuard } from '~/auth/core';
import { KvrButtonModule } from '~/ui/ostrelos';
import { OstrelAuthSharedModule } from '../frame';
import { MfaAccountIntroductionComponent } from './enrolment/account-introduction.component';

const OSTREL_MFA_ROUTES: Routes = [
  { path: 'account-introduction', component: MfaAccountIntroductionComponent, canActivate: [AuthGuard] },
];

/** The screens of the second factor. */
@NgModule({
  declarations: [MfaAccountIntroductionComponent],
  imports: [AsyncPipe, KvrButtonModule, OstrelAuthSharedModule, RouterModule.forChild(OSTREL_MFA_ROUTES)],
})
export class OstrelMfaModule {}
