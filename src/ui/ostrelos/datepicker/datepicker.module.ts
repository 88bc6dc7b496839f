/*
 * Declares and exports the datepicker component together with the modules and directives it draws
 * on. The forms modules are not passed on, so a page that binds `[formControl]` must import
 * `ReactiveFormsModule` itself, as the gallery does.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { FloatDirective, PressableDirective } from '~/ui/core';
import { KvrButtonModule } from '../button';
import { KvrCalendarModule } from '../calendar';
import { KvrIconModule } from '../icon';
import { KvrInputModule } from '../input';
import { KvrModalModule } from '../modal';
import { KvrDatepickerComponent } from './datepicker.component';

@NgModule({
  imports: [
    FloatDirective,
    FormsModule,
    KvrButtonModule,
    KvrCalendarModule,
    KvrIconModule,
    KvrInputModule,
    KvrModalModule,
    NgTemplateOutlet,
    PressableDirective,
    ReactiveFormsModule,
  ],
  declarations: [KvrDatepickerComponent],
  exports: [KvrDatepickerComponent],
})
export class KvrDatepickerModule {}
