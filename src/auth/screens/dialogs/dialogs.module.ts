/*
 * Declares both dialog components with what their templates need, and exports the same pair.
 */
import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceButtonModule, SolvanceIconModule, SolvanceModalModule, SolvanceStylingModule } from '~/ui/solvance';
import { SolvanceAuthSharedModule } from '../frame';
import { MfaLockoutModalComponent } from './lockout.component';
import { SessionTimeoutWarningComponent } from './session-timeout-warning.component';

/**
 * One list serves declarations and exports, so a dialog added here is both compiled in this module
 * and usable by modules that import it.
 */
const dialogs = [MfaLockoutModalComponent, SessionTimeoutWarningComponent];

/** The content of the sign-in library's dialogs. */
@NgModule({
  declarations: dialogs,
  imports: [
    AsyncPipe,
    SolvanceAuthSharedModule,
    SolvanceButtonModule,
    SolvanceIconModule,
    SolvanceModalModule,
    SolvanceStylingModule,
  ],
  exports: dialogs,
})
export class AuthDialogsModule {}
