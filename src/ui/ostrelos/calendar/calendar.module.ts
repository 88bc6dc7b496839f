/*
 * Declares the calendar with the button module and directive that it imports, and exports the
 * calendar alone.
 */
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrButtonModule } from '../button';
import { KvrCalendarComponent } from './calendar.component';

@NgModule({
  imports: [KvrButtonModule, PressableDirective],
  declarations: [KvrCalendarComponent],
  exports: [KvrCalendarComponent],
})
export class KvrCalendarModule {}
