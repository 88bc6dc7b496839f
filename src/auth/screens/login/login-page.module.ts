import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { OssoModule } from '~/auth/core';
import { I18nPipeModule } from '~/mobile-platform';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceInputModule,
  SolvanceStylingModule,
  SolvanceTabsModule,
} from '~/ui/solvance';
import { EyeModule } from '../eye';
import { CompanyCodeModule } from '../registration/company-code/company-code.module';
import { LoginPageComponent } from './login-page.component';

/** The first screen of the app: it imports just what it draws. */
@NgModule({
  declarations: [LoginPageComponent],
  imports: [
    CompanyCodeModule,
    EyeModule,
    I18nPipeModule.forChild('login-page'),
    NgTemplateOutlet,
    OssoModule,
    ReactiveFormsModule,
    RouterModule.forChild([{ path: '', pathMatch: 'full', component: LoginPageComponent }]),
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    SolvanceTabsModule,
  ],
})
export class LoginPageModule {}
