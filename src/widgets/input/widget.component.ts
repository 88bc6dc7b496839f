import { ChangeDetectionStrategy, Component, ViewEncapsulation, type OnDestroy, type OnInit } from '@angular/core';
import { WidgetBaseComponent, type BindableFormControl } from 'trdx-ostrelos-ui-widget-core';
import { getBoxStyles, getFontStyles, type StyleMap, type TextStyleConfig } from '../shared/styles';

export type InputConfig = TextStyleConfig & {
  /** "textarea", "select", "date" or "password"; anything else is a line of text. */
  inputType?: string;
  /** The options, one in each line. */
  options?: string;
  label?: string;
  placeholder?: string;
  hintText?: string;
  cancelText?: string;
  doneText?: string;
  required?: boolean;
  requiredErrorText?: string;
  /** The message for each validation, by its id. */
  validationErrorTextMap?: Record<string, string>;
};

/** The ids of all fields on screen. A repeated page draws the same block, with the same id, several times. */
const fieldIds = new Set<string>();

/** One labelled form field, bound to the page's data. */
@Component({
  templateUrl: './widget.component.html',
  styleUrl: './widget.component.css',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InputWidgetComponent extends WidgetBaseComponent<InputConfig> implements OnInit, OnDestroy {
  override readonly __databound = true;

  protected readonly carriageReturnRegex = /\r?\n/;
  passwordType: 'password' | 'text' = 'password';
  /** The id that connects label and field: the block's own, with a number at its end where that is taken. */
  protected fieldId = '';

  override ngOnInit(): void {
    super.ngOnInit();
    for (let copy = 1; !this.fieldId || fieldIds.has(this.fieldId); copy++) {
      this.fieldId = copy === 1 ? this.id : `${this.id}-${copy}`;
    }
    fieldIds.add(this.fieldId);
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    fieldIds.delete(this.fieldId);
  }

  get styles(): StyleMap {
    return getBoxStyles(this.config);
  }

  get fontStyles(): StyleMap {
    return getFontStyles(this.config);
  }

  protected get options(): string[] {
    return this.config.options?.split(this.carriageReturnRegex) ?? [];
  }

  /** The placeholder of a list of options. */
  protected get placeholder(): string {
    return this.config.placeholder || 'Select';
  }

  get passwordIcon(): 'eye-off' | 'eye' {
    return this.passwordType === 'password' ? 'eye-off' : 'eye';
  }

  hideShowPassword(): void {
    this.passwordType = this.passwordType === 'password' ? 'text' : 'password';
  }

  /** The one message that is shown: for a missing value, or else for the first failed validation by its id. */
  protected errorText({ errors }: BindableFormControl): string | undefined {
    if (errors?.['required']) return this.config.requiredErrorText ?? '';
    const [first] = Object.keys(errors ?? {}).sort();
    return first && (this.config.validationErrorTextMap?.[first] ?? '');
  }
}
