import { Directive } from '@angular/core';

/** What a form wants to hear from a control. Nobody hears it until a form has bound the control. */
@Directive()
export abstract class FormBoundDirective {
  protected notifyForm: (value: unknown) => void = () => {};
  protected notifyTouched: () => void = () => {};

  registerOnChange(notify: (value: unknown) => void): void {
    this.notifyForm = notify;
  }

  registerOnTouched(notify: () => void): void {
    this.notifyTouched = notify;
  }
}
