import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { SolvanceButtonModule } from '~/ui/solvance';
import { PickerFieldDirective } from '../picker-field/picker-field.directive';
import { PickerSheetComponent } from '../picker-field/picker-sheet.component';
import type { DateFieldComponent } from './date-field.component';

/** A calendar, or wheels for a time. */
@Component({
  imports: [AsyncPipe, IonDatetime, PickerSheetComponent, SolvanceButtonModule],
  templateUrl: './date-sheet.component.html',
})
export class DateSheetComponent {
  protected readonly field = inject(PickerFieldDirective) as DateFieldComponent;
}
