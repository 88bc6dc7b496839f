import { NgModule } from '@angular/core';
import { PressableDirective, SteadyNumberDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrPaginationComponent } from './pagination.component';

@NgModule({
  declarations: [KvrPaginationComponent],
  imports: [KvrIconModule, PressableDirective, SteadyNumberDirective],
  exports: [KvrPaginationComponent],
})
export class KvrPaginationModule {}
