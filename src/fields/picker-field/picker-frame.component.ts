import { Component, contentChild, inject, TemplateRef, ViewEncapsulation } from '@angular/core';
import { PickerFieldDirective } from './picker-field.directive';

/** The line of text of a picker field, and the sheet that it opens, with the template inside as its content. */
@Component({
  selector: 'mp-picker-frame',
  standalone: false,
  templateUrl: './picker-frame.component.html',
  styleUrl: './picker-frame.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class PickerFrameComponent {
  protected readonly field = inject<PickerFieldDirective<unknown>>(PickerFieldDirective);
  protected readonly sheet = contentChild.required(TemplateRef);
}
