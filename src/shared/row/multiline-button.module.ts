import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { UserAvatarModule } from '../avatar';
import { MultilineButtonComponent, SubTextContentDirective } from './multiline-button.component';

@NgModule({
  declarations: [MultilineButtonComponent, SubTextContentDirective],
  imports: [NgTemplateOutlet, SolvanceIconModule, SolvanceStylingModule, UserAvatarModule],
  exports: [MultilineButtonComponent, SubTextContentDirective],
})
export class MultilineButtonModule {}
