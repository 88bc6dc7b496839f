import { NgModule } from '@angular/core';
import { ChoiceFieldComponent } from './choice-field';
import { DateFieldModule } from './date-field';
import { PickerFieldModule } from './picker-field';

/** Fields that open a sheet to pick their value. */
@NgModule({
  declarations: [ChoiceFieldComponent],
  imports: [PickerFieldModule],
  exports: [ChoiceFieldComponent, DateFieldModule],
})
export class FieldsModule {}
