import { NgModule } from '@angular/core';
import { SolvanceButtonModule, SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { SolvanceAuthContainerComponent } from './auth-container.component';
import { SolvanceAuthDescriptionComponent, SolvanceAuthTitleComponent } from './auth-text.component';
import { SolvanceAuthButtonComponent } from './button.component';
import { TimeLeftPipe } from './time-left.pipe';
import { SolvanceAuthToLoginComponent } from './to-login.component';

const parts = [
  SolvanceAuthButtonComponent,
  SolvanceAuthContainerComponent,
  SolvanceAuthDescriptionComponent,
  SolvanceAuthTitleComponent,
  SolvanceAuthToLoginComponent,
  TimeLeftPipe,
];

/** The frame of the sign-in screens and what they write in it. */
@NgModule({ declarations: parts, imports: [SolvanceButtonModule, SolvanceIconModule, SolvanceStylingModule], exports: parts })
export class SolvanceAuthSharedModule {}
