import { Component, inject, ViewEncapsulation } from '@angular/core';
import { PickerFieldDirective } from './picker-field.directive';

/** The line of text of a picker field, and the sheet that it opens. */
@Component({
  selector: 'mp-picker-frame',
  standalone: false,
  templateUrl: './picker-frame.component.html',
  styleUrl: './picker-frame.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class PickerFrameComponent {
  protected readonly field = inject<PickerFieldDirective<unknown>>(PickerFieldDirective);
}
