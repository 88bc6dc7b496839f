/*
 * Bundles the registration wizard, its step components and the verification page with the routes
 * that lead to them. The steps are not standalone, so their templates can use just what is
 * declared or imported here, including the form directives and the shared message and field
 * elements. Nothing is exported, which keeps the step tags out of other modules' templates.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { KvrCountrySelectModule, KvrSelectModule } from '~/ui/ostrelos';
import { OstrelAuthPartsModule } from '../parts';
import { CountryStepComponent } from './country-step.component';
import { OstrelEmailStepComponent } from './email-step.component';
import { LanguageStepComponent } from './language-step.component';
import { OstrelNameStepComponent } from './name-step.component';
import { OstrelPasswordStepComponent } from './password-step.component';
import { OstrelOssoRegistrationVerifyComponent } from './registration-verify.component';
import { OstrelOssoRegistrationComponent } from './registration.component';
import { TermsAndConditionsComponent } from './terms-and-conditions.component';

/**
 * Relative to wherever the module is mounted. The full match keeps the wizard to the bare path, so
 * that verify gets its own page.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', component: OstrelOssoRegistrationComponent },
  { path: 'verify', component: OstrelOssoRegistrationVerifyComponent },
];

/** The registration wizard, and the page to which its mailed link leads. */
@NgModule({
  declarations: [
    CountryStepComponent,
    LanguageStepComponent,
    OstrelEmailStepComponent,
    OstrelNameStepComponent,
    OstrelOssoRegistrationComponent,
    OstrelOssoRegistrationVerifyComponent,
    OstrelPasswordStepComponent,
    TermsAndConditionsComponent,
  ],
  imports: [KvrCountrySelectModule, KvrSelectModule, OstrelAuthPartsModule, RouterModule.forChild(routes)],
})
export class OstrelRegistrationModule {}
