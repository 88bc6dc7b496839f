/*
 * Sets up the routes for the pages after the company code and guards them by the answers they
 * build on. An empty path leads to the e-mail page; the names page demands the address too, which
 * the e-mail page or the company's own page has stored by then. The guards read the shared
 * RegistrationService, so a page has to store its answers there before it navigates.
 */
import { AsyncPipe } from '@angular/common';
import { inject, NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { type CanActivateFn, Router, RouterModule } from '@angular/router';
import { I18nPipeModule, ImagePipeModule } from '~/mobile-platform';
import { AgreementModule, FormErrorMessageModule, TitlesModule } from '~/shared';
import { SolvanceCheckboxModule, SolvanceFormFieldModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { ROUTES } from '~/util';
import { SolvanceAuthSharedModule } from '../../frame';
import { type RegistrationData, RegistrationService } from '../registration.service';
import { RegistrationEnterEmailComponent } from './enter-email.component';
import { EnterNamePageComponent } from './enter-name.component';

const { EMAIL, NAMES, CUSTOM } = ROUTES.REGISTRATION;

/** Leads to the login page when answers of earlier pages are missing, for example after a reload. */
function after(...answers: (keyof RegistrationData)[]): CanActivateFn {
  return () => {
    const data = inject(RegistrationService).registrationData$.value;
    // An empty string counts as missing too: with the email still '', after('companyCode',
    // 'variation', 'email') gives the UrlTree, and the router goes to the login instead.
    return answers.every(answer => data[answer]) || inject(Router).createUrlTree([ROUTES.LOGIN.PATH]);
  };
}

/** The app's own registration pages, which follow the company code. */
@NgModule({
  declarations: [EnterNamePageComponent, RegistrationEnterEmailComponent],
  imports: [
    AgreementModule,
    AsyncPipe,
    FormErrorMessageModule,
    I18nPipeModule.forChild('registration'),
    ImagePipeModule,
    ReactiveFormsModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: `/${EMAIL.PATH}` },
      {
        path: EMAIL.RELATIVE_PATH,
        component: RegistrationEnterEmailComponent,
        canActivate: [after('companyCode', 'variation')],
      },
      {
        path: NAMES.RELATIVE_PATH,
        component: EnterNamePageComponent,
        canActivate: [after('companyCode', 'variation', 'email')],
      },
      {
        path: CUSTOM.RELATIVE_PATH,
        canActivate: [after('companyCode', 'variation')],
        // Loaded only when this path is visited. The module's own route has an empty path, so the
        // company's page stands at exactly this one.
        loadChildren: () => import('../custom').then(({ CustomRegistrationModule }) => CustomRegistrationModule),
      },
    ]),
    SolvanceAuthSharedModule,
    SolvanceCheckboxModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    TitlesModule,
  ],
})
export class RegistrationPagesModule {}
