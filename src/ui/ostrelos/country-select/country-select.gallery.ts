import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { KvrFlagModule } from '../flag';
import { KvrCountrySelectModule } from './country-select.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrCountrySelectModule, KvrFlagModule, FormsModule],
  template: `
    <h1>Country select</h1>
    <div style="display: grid; gap: 24px; grid-template-columns: repeat(auto-fill, minmax(280px, 1fr))">
      <ostrel-country-select label="One country" required [expanded]="true" [altSelection]="true" [(ngModel)]="home">
        @for (country of countries; track country.flag) {
          <ostrel-country-select-option
            [flag]="country.flag"
            [label]="country.name"
            [value]="country.name"
            [disabled]="country.flag === 'BO'"
          />
        }
      </ostrel-country-select>
      <ostrel-country-select label="Several" [multiple]="true" [(ngModel)]="several">
        @for (country of countries; track country.flag) {
          <ostrel-country-select-option [flag]="country.flag" [label]="country.name" />
        }
      </ostrel-country-select>
      <ostrel-country-select label="At the end of the page" [usePortal]="true" [handleNoResult]="true">
        @for (country of countries; track country.flag) {
          <ostrel-country-select-option [flag]="country.flag" [label]="country.name" />
        }
      </ostrel-country-select>
      <ostrel-country-select label="Disabled" [isDisabled]="true" />
      <ostrel-country-select label="Read-only" ngModel="FR" [isReadonly]="true">
        <ostrel-country-select-option flag="FR" label="France" />
      </ostrel-country-select>
    </div>
    <h2>Flag</h2>
    <div class="gallery-row">
      @for (country of countries; track country.flag) {
        <ostrel-flag [flag]="country.flag" [imgAlt]="country.name" />
      }
    </div>
  `,
})
export default class CountrySelectPage {
  protected home = 'Chile';
  protected several = ['CL', 'PE'];
  protected readonly countries = [
    { flag: 'AR', name: 'Argentina' },
    { flag: 'BO', name: 'Bolivia' },
    { flag: 'CL', name: 'Chile' },
    { flag: 'EC', name: 'Ecuador' },
    { flag: 'PE', name: 'Peru' },
    { flag: 'VC', name: 'Saint Vincent and the Grenadines' },
    { flag: '', name: 'Somewhere without a code' },
  ];
}
