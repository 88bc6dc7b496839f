import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrPaginationComponent } from './pagination.component';

@NgModule({
  declarations: [KvrPaginationComponent],
  imports: [KvrIconModule, PressableDirective],
  exports: [KvrPaginationComponent],
})
export class KvrPaginationModule {}
