import { Component, inject } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { MoreBelowDirective, moveFocus } from '~/ui/core';
import { SolvanceIconModule } from '~/ui/solvance';
import { PickerFieldDirective } from '../picker-field/picker-field.directive';
import { PickerSheetComponent } from '../picker-field/picker-sheet.component';
import type { ChoiceFieldComponent } from './choice-field.component';

@Component({
  imports: [IonSpinner, MoreBelowDirective, PickerSheetComponent, SolvanceIconModule],
  templateUrl: './choice-sheet.component.html',
})
export class ChoiceSheetComponent {
  protected readonly field = inject(PickerFieldDirective) as ChoiceFieldComponent;

  protected move(event: KeyboardEvent): void {
    const sheet = event.currentTarget as HTMLElement;
    moveFocus(event, [...sheet.querySelectorAll<HTMLElement>('[role=option]')]);
  }
}
