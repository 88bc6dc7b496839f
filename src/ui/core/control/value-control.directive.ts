import { ChangeDetectorRef, Directive, inject } from '@angular/core';
import { type ControlValueAccessor, NgControl } from '@angular/forms';
import { ControlStateDirective } from './control-state.directive';

/** A control for the form field that also is its form's value accessor. */
@Directive()
export abstract class ValueControlDirective extends ControlStateDirective implements ControlValueAccessor {
  protected readonly changes = inject(ChangeDetectorRef);

  constructor() {
    super();
    // Provided as the form's value accessor, the control could not ask for its form binding in turn.
    if (this.ngControl instanceof NgControl) this.ngControl.valueAccessor = this;
  }

  abstract writeValue(value: unknown): void;

  override setDisabledState(disabled: boolean): void {
    super.setDisabledState(disabled);
    this.changes.markForCheck();
  }
}
