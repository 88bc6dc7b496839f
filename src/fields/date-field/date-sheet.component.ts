import { Component, effect, ElementRef, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { SolvanceButtonModule } from '~/ui/solvance';
import { PickerFieldDirective } from '../picker-field/picker-field.directive';
import { PickerSheetComponent } from '../picker-field/picker-sheet.component';
import type { DateFieldComponent } from './date-field.component';
import { namePickerParts } from './name-picker-parts';

/** The content of the sheet: a calendar, or wheels for a time. */
@Component({
  imports: [IonDatetime, PickerSheetComponent, SolvanceButtonModule],
  templateUrl: './date-sheet.component.html',
})
export class DateSheetComponent {
  protected readonly field = inject(PickerFieldDirective) as DateFieldComponent;
  protected readonly language = toSignal(this.field.language$);
  private readonly picker = viewChild<unknown, ElementRef<HTMLIonDatetimeElement>>('picker', { read: ElementRef });

  constructor() {
    effect(() => {
      const picker = this.picker()?.nativeElement;
      const wheel = () =>
        picker?.shadowRoot?.querySelector('ion-picker-column')?.shadowRoot?.querySelector<HTMLElement>('[tabindex]');
      // Ionic's focus trap calls `focus` when Tab comes back from the last button, but doesn't find the wheels for a time by itself.
      if (picker) picker.focus = () => wheel()?.focus();
    });
    effect(onCleanup => {
      const picker = this.picker()?.nativeElement;
      const language = this.language();
      if (picker && language) onCleanup(namePickerParts(picker, language));
    });
  }
}
