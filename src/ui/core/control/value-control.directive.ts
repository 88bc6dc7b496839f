import { ChangeDetectorRef, Directive, inject } from '@angular/core';
import { type ControlValueAccessor, NgControl } from '@angular/forms';
import { ControlStateDirective } from './control-state.directive';

/** A control for the form field that also is its form's value accessor. */
@Directive()
export abstract class ValueControlDirective extends ControlStateDirective implements ControlValueAccessor {
  protected readonly changes = inject(ChangeDetectorRef);

  constructor() {
    super();
    // Set here instead of provided under `NG_VALUE_ACCESSOR`: with that, injecting `NgControl` would be a circular dependency.
    if (this.ngControl instanceof NgControl) this.ngControl.valueAccessor = this;
  }

  abstract writeValue(value: unknown): void;

  override setDisabledState(disabled: boolean): void {
    super.setDisabledState(disabled);
    this.changes.markForCheck();
  }
}
