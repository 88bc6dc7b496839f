/*
 * Bundles the drop zone component with its directive and the icons and progress displays it needs.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrProgressBarModule } from '../progress-bar';
import { KvrProgressCircleModule } from '../progress-circle';
import { KvrFileDropzoneComponent } from './file-dropzone.component';
import { KvrFileDropzoneDirective } from './file-dropzone.directive';

/**
 * One list serves both purposes: whatever is declared is also exported, so a template can use the
 * directive without the component.
 */
const declarations = [KvrFileDropzoneComponent, KvrFileDropzoneDirective];

@NgModule({
  imports: [KvrIconModule, KvrProgressBarModule, KvrProgressCircleModule, NgTemplateOutlet, PressableDirective],
  declarations,
  exports: declarations,
})
export class KvrFileDropzoneModule {}
