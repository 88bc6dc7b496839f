/*
 * Bundles the chip with the icon, styling and pressable parts that its template can draw on; only
 * the chip is exported.
 */
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceStylingModule } from '../styling';
import { SolvanceChipComponent } from './chip.component';

@NgModule({
  declarations: [SolvanceChipComponent],
  imports: [PressableDirective, SolvanceIconModule, SolvanceStylingModule],
  exports: [SolvanceChipComponent],
})
export class SolvanceChipModule {}
