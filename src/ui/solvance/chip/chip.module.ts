import { NgModule } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceStylingModule } from '../styling';
import { SolvanceChipComponent } from './chip.component';

@NgModule({
  declarations: [SolvanceChipComponent],
  imports: [SolvanceIconModule, SolvanceStylingModule],
  exports: [SolvanceChipComponent],
})
export class SolvanceChipModule {}
