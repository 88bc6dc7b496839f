import { NgModule } from '@angular/core';
import { PickerFieldModule } from '../picker-field';
import { DateFieldComponent } from './date-field.component';

@NgModule({
  declarations: [DateFieldComponent],
  imports: [PickerFieldModule],
  exports: [DateFieldComponent],
})
export class DateFieldModule {}
