import { Directive, signal } from '@angular/core';

/** The link between a control and its form. Until a form has bound the control, its notifications go nowhere. */
@Directive()
export abstract class FormBoundDirective {
  protected notifyForm: (value: unknown) => void = () => {};
  protected notifyTouched: () => void = () => {};

  // Two signals: on binding a control, a form says that it is enabled, which must not undo the screen's setting.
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
