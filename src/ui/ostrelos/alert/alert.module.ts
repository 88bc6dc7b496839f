/*
 * Declares the alert and exports it alone: importers don't get the icon or the pressable directive
 * with it.
 */
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrAlertComponent } from './alert.component';

@NgModule({
  declarations: [KvrAlertComponent],
  imports: [KvrIconModule, PressableDirective],
  exports: [KvrAlertComponent],
})
export class KvrAlertModule {}
