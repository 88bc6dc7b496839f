/*
 * Declares the account page and hangs its sub-pages below it as child routes. The empty path shows
 * the page itself; the paths taken from ROUTES.ACCOUNT lead to modules with routes and texts of
 * their own. The text group registered here is the one from which the page's logout dialog reads.
 */
import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { I18nPipeModule } from '~/mobile-platform';
import { MultilineButtonModule, TitlesModule } from '~/shared';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { ROUTES } from '~/util';
import { AccountComponent } from './account.component';
import { CompanySignModule } from './company-sign/company-sign.module';
import { CompanyChangeModule } from './company-change/company-change.module';
import { mayChangeCompany } from './company-change/may-change-company.guard';
import { CompanyModule } from './company/company.module';
import { PersonalInformationModule } from './personal-information/personal-information.module';
import { SelectLanguageModule } from './select-language/select-language.module';

/**
 * The paths below come from the same ROUTES.ACCOUNT that the page's template gets, so links and
 * routes change together.
 */
const { COMPANY, COMPANY_CHANGE, LANGUAGE, PERSONAL_INFORMATION } = ROUTES.ACCOUNT;

/**
 * The loadChildren callbacks return classes imported above, so no sub-page is split off into a
 * download of its own. Changing the company is the one route here with a guard, which is asked
 * before the page is activated.
 */
@NgModule({
  declarations: [AccountComponent],
  imports: [
    AsyncPipe,
    CompanySignModule,
    I18nPipeModule.forChild('account-page'),
    IonContent,
    MultilineButtonModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: AccountComponent },
      // Each page is a module of its own, so that its texts come from its own group of the language pack.
      { path: COMPANY.RELATIVE_PATH, loadChildren: () => CompanyModule },
      { path: COMPANY_CHANGE.RELATIVE_PATH, canActivate: [mayChangeCompany], loadChildren: () => CompanyChangeModule },
      { path: LANGUAGE.RELATIVE_PATH, loadChildren: () => SelectLanguageModule },
      { path: PERSONAL_INFORMATION.RELATIVE_PATH, loadChildren: () => PersonalInformationModule },
    ]),
    SolvanceIconModule,
    SolvanceStylingModule,
    TitlesModule,
  ],
})
export class AccountModule {}
