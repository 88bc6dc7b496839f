import { NgModule } from '@angular/core';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { SolvanceAuthContainerComponent } from './auth-container.component';
import { SolvanceAuthDescriptionComponent, SolvanceAuthTitleComponent } from './auth-text.component';
import { TimeLeftPipe } from './time-left.pipe';

const parts = [SolvanceAuthContainerComponent, SolvanceAuthDescriptionComponent, SolvanceAuthTitleComponent, TimeLeftPipe];

/** The frame of the sign-in screens and what they write in it. */
@NgModule({ declarations: parts, imports: [SolvanceIconModule, SolvanceStylingModule], exports: parts })
export class SolvanceAuthSharedModule {}
