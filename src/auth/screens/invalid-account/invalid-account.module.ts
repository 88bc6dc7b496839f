/*
 * Makes the page the empty child route of whatever route loads this module; Angular passes that
 * parent's parameters down to an empty path, where the component reads them.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { I18nPipeModule } from '~/mobile-platform';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { InvalidAccountComponent } from './invalid-account.component';

@NgModule({
  declarations: [InvalidAccountComponent],
  imports: [
    I18nPipeModule.forChild('invalid-account'),
    RouterModule.forChild([{ path: '', pathMatch: 'full', component: InvalidAccountComponent }]),
    SolvanceIconModule,
    SolvanceStylingModule,
  ],
})
export class InvalidAccountModule {}
