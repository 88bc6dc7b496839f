/*
 * Bundles the container, texts, buttons, e-mail field and time pipe that the sign-in screens
 * share.
 */
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceIconModule,
  SolvanceInputModule,
  SolvanceStylingModule,
} from '~/ui/solvance';
import { SolvanceAuthContainerComponent } from './auth-container.component';
import { SolvanceAuthDescriptionComponent, SolvanceAuthTitleComponent } from './auth-text.component';
import { SolvanceAuthButtonComponent } from './button.component';
import { AuthEmailFieldComponent } from './email-field.component';
import { TimeLeftPipe } from './time-left.pipe';
import { SolvanceAuthToLoginComponent } from './to-login.component';

/**
 * Being declared together lets the parts use each other: the template of
 * SolvanceAuthToLoginComponent contains solvance-auth-button. The modules imported below are not
 * exported again, so a module that needs styling or form directives in its own templates has to
 * import them itself.
 */
const parts = [
  AuthEmailFieldComponent,
  SolvanceAuthButtonComponent,
  SolvanceAuthContainerComponent,
  SolvanceAuthDescriptionComponent,
  SolvanceAuthTitleComponent,
  SolvanceAuthToLoginComponent,
  TimeLeftPipe,
];

/** The frame of the sign-in screens and what they write in it. */
@NgModule({
  declarations: parts,
  imports: [
    ReactiveFormsModule,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceStylingModule,
  ],
  exports: parts,
})
export class SolvanceAuthSharedModule {}
