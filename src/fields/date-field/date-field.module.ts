import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { SolvanceButtonModule } from '~/ui/solvance';
import { PickerFieldModule } from '../picker-field';
import { DateFieldComponent } from './date-field.component';

@NgModule({
  declarations: [DateFieldComponent],
  imports: [AsyncPipe, IonDatetime, PickerFieldModule, SolvanceButtonModule],
  exports: [DateFieldComponent],
})
export class DateFieldModule {}
