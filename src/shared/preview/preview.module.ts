import { NgModule } from '@angular/core';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { UserAvatarModule } from '../avatar';
import { PreviewBlockComponent } from './preview-block.component';
import { PreviewContentFieldComponent } from './preview-content-field.component';
import { PreviewHeaderComponent } from './preview-header.component';
import { PreviewItemComponent } from './preview-item.component';
import { PreviewMemberProfileComponent } from './preview-member-profile.component';

const components = [
  PreviewBlockComponent,
  PreviewContentFieldComponent,
  PreviewHeaderComponent,
  PreviewItemComponent,
  PreviewMemberProfileComponent,
];

@NgModule({
  declarations: components,
  imports: [SolvanceIconModule, SolvanceStylingModule, UserAvatarModule],
  exports: components,
})
export class PreviewModule {}
