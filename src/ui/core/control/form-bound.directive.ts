import { Directive, signal } from '@angular/core';

/** What a control and its form tell each other. Nobody hears the control until a form has bound it. */
@Directive()
export abstract class FormBoundDirective {
  protected notifyForm: (value: unknown) => void = () => {};
  protected notifyTouched: () => void = () => {};

  // Apart, since a form that binds a control begins by saying that it is enabled.
  protected readonly disabledByScreen = signal(false);
  protected readonly disabledByForm = signal(false);

  /** Set by the screen; true also while the form disables the control. */
  get isDisabled(): boolean {
    return this.disabledByScreen() || this.disabledByForm();
  }
  set isDisabled(disabled: boolean) {
    this.disabledByScreen.set(disabled);
  }

  registerOnChange(notify: (value: unknown) => void): void {
    this.notifyForm = notify;
  }

  registerOnTouched(notify: () => void): void {
    this.notifyTouched = notify;
  }

  setDisabledState(disabled: boolean): void {
    this.disabledByForm.set(disabled);
  }
}
