import { NgModule } from '@angular/core';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { SolvanceButtonModule, SolvanceIconModule } from '~/ui/solvance';
import { ChoiceFieldComponent } from './choice-field';
import { DateFieldModule } from './date-field';
import { PickerFieldModule } from './picker-field';
import { WheelPickerComponent } from './wheel-picker';

/** Fields that open a sheet to pick their value. */
@NgModule({
  declarations: [ChoiceFieldComponent, WheelPickerComponent],
  imports: [
    IonPicker,
    IonPickerColumn,
    IonPickerColumnOption,
    IonSpinner,
    PickerFieldModule,
    SolvanceButtonModule,
    SolvanceIconModule,
  ],
  exports: [ChoiceFieldComponent, DateFieldModule],
})
export class FieldsModule {}
