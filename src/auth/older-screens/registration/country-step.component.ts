/*
 * Asks the member for a country in one page of the registration, writing the key of the chosen
 * entry, such as DE, into a form control that the parent owns.
 */
import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup } from '@angular/forms';
import { AuthenticationFacade, COUNTRY_CODES, injectLabels } from '~/auth/core';

@Component({
  selector: 'country-step',
  standalone: false,
  template: `
    <ostrel-auth-message>{{ labels().COUNTRY_MESSAGE }}</ostrel-auth-message>
    <ostrel-country-select
      [formControl]="countryForm.controls.country"
      [label]="labels().COUNTRY_SELECT_LABEL + ' *'"
      [placeholder]="labels().COUNTRY_SELECT_PLACEHOLDER"
      [altSelection]="true"
      [expanded]="true"
    >
      @for (country of countries(); track country.key) {
        <ostrel-country-select-option [value]="country.key" [label]="country.value" [flag]="flags[country.value]" />
      }
    </ostrel-country-select>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CountryStepComponent {
  @Input({ required: true }) countryForm!: FormGroup<{ country: FormControl<string> }>;

  protected readonly labels = injectLabels('REGISTRATION');
  /**
   * Undefined until the list arrives; the loop then draws no options.
   */
  protected readonly countries = toSignal(inject(AuthenticationFacade).countryList$);
  /**
   * The template looks flags up by an entry's value, not its key, so the names in the list have to
   * match these keys.
   */
  protected readonly flags = COUNTRY_CODES;
}
