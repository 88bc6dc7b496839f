import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { PressableDirective } from '~/ui/core';
import { KvrButtonModule, KvrIconModule, KvrSelectModule } from '~/ui/ostrelos';
import { OstrelAuthSharedModule } from '../frame';
import { OstrelMfaAccountVerifyComponent } from './challenge/account-verify.component';
import { OstrelMfaContactMethodComponent } from './challenge/contact-method.component';
import { MfaContactInformationFormComponent } from './contacts/contact-information-form.component';
import { MfaAccountIntroductionComponent } from './enrolment/account-introduction.component';
import { MfaContactInformationComponent } from './enrolment/contact-information.component';
import { OstrelMfaDialogsModule } from './mfa-dialogs.module';
import { signedInGuard } from './signed-in.guard';

const OSTREL_MFA_ROUTES: Routes = [
  { path: 'account-introduction', component: MfaAccountIntroductionComponent, canActivate: [signedInGuard] },
  { path: 'contact-information', component: MfaContactInformationComponent, canActivate: [signedInGuard] },
  { path: 'account-verify', component: OstrelMfaAccountVerifyComponent, canActivate: [signedInGuard] },
  { path: 'contact-method', component: OstrelMfaContactMethodComponent, canActivate: [signedInGuard] },
];

/** The pages of the second factor. */
@NgModule({
  declarations: [
    MfaAccountIntroductionComponent,
    MfaContactInformationComponent,
    MfaContactInformationFormComponent,
    OstrelMfaAccountVerifyComponent,
    OstrelMfaContactMethodComponent,
  ],
  imports: [
    KvrButtonModule,
    KvrIconModule,
    KvrSelectModule,
    OstrelAuthSharedModule,
    OstrelMfaDialogsModule,
    PressableDirective,
    ReactiveFormsModule,
    RouterModule.forChild(OSTREL_MFA_ROUTES),
  ],
})
export class OstrelMfaModule {}
