import { NgModule } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceIconModule } from '../icon';
import { SolvancePaginationComponent } from './pagination.component';

@NgModule({
  declarations: [SolvancePaginationComponent],
  imports: [SolvanceButtonModule, SolvanceIconModule],
  exports: [SolvancePaginationComponent],
})
export class SolvancePaginationModule {}
