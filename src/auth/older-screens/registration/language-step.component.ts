/*
 * Asks for the preferred language in one page of the registration. Unlike the country page, whose
 * control holds a key, each option here carries its whole entry, so the parent's control ends up
 * with an entry object inside an array.
 */
import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup } from '@angular/forms';
import { AuthenticationFacade, injectLabels, type KeyValue } from '~/auth/core';

@Component({
  selector: 'language-step',
  standalone: false,
  template: `
    <ostrel-auth-message>{{ labels().LANGUAGE_MESSAGE }}</ostrel-auth-message>
    <ostrel-select
      class="auth-c-language-step__ostrel-select"
      name="language"
      displayKey="value"
      [formControl]="languageForm.controls.language"
      [label]="labels().LANGUAGE_SELECT_LABEL + ' *'"
      [placeholder]="labels().LANGUAGE_SELECT_PLACEHOLDER"
      [expanded]="true"
    >
      @for (language of languages(); track language.key) {
        <ostrel-option [value]="language">{{ language.value }}</ostrel-option>
      }
    </ostrel-select>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LanguageStepComponent {
  /** The select takes a list, here with the one chosen language. */
  @Input({ required: true }) languageForm!: FormGroup<{ language: FormControl<KeyValue[] | null> }>;

  protected readonly labels = injectLabels('REGISTRATION');
  /**
   * Undefined before the first list, which draws an empty select. A later list brings new objects,
   * and the parent then has to point the control at the matching one.
   */
  protected readonly languages = toSignal(inject(AuthenticationFacade).languageList$);
}
