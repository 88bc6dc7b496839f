import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrPopupContentComponent } from './popup-content.component';
import { KvrPopupDirective } from './popup.directive';

const parts = [KvrPopupContentComponent, KvrPopupDirective];

@NgModule({ declarations: parts, imports: [KvrIconModule, PressableDirective], exports: parts })
export class KvrPopupModule {}
