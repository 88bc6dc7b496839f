import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrChipComponent } from './chip.component';

@NgModule({ declarations: [KvrChipComponent], imports: [KvrIconModule, PressableDirective], exports: [KvrChipComponent] })
export class KvrChipModule {}
