import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { FloatDirective, PressableDirective } from '~/ui/core';
import { KvrButtonModule } from '../button';
import { KvrIconModule } from '../icon';
import { KvrPreloaderModule } from '../preloader';
import { KvrTooltipModule } from '../tooltip';
import { KvrOptionComponent } from './option.component';
import { KvrSelectComponent } from './select.component';

const components = [KvrSelectComponent, KvrOptionComponent];

@NgModule({
  imports: [
    FloatDirective,
    KvrButtonModule,
    KvrIconModule,
    KvrPreloaderModule,
    KvrTooltipModule,
    NgTemplateOutlet,
    PressableDirective,
  ],
  declarations: components,
  exports: components,
})
export class KvrSelectModule {}
