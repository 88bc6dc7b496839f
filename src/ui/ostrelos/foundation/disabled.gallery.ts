/*
 * Shows each form control disabled through its own `[isDisabled]` input while the reactive form
 * around it stays enabled. The form supplies the starting values, and the line below the form
 * prints what it holds, so one can see that the screen's switch changes the look without taking a
 * value out of the form.
 */
import { Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { OstrelOSModule } from '../ostrelos.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [OstrelOSModule, ReactiveFormsModule],
  template: `
    <h1>Disabled by the screen, in a form that is not</h1>
    <form [formGroup]="form" style="display: grid; gap: 24px; max-width: 320px">
      <ostrel-select label="Select" formControlName="select" [isDisabled]="true">
        <ostrel-option value="Chile">Chile</ostrel-option>
        <ostrel-option value="Peru">Peru</ostrel-option>
      </ostrel-select>
      <ostrel-country-select formControlName="country" [isDisabled]="true">
        <ostrel-country-select-option flag="CL" label="Chile" />
        <ostrel-country-select-option flag="PE" label="Peru" />
      </ostrel-country-select>
      <ostrel-autocomplete label="Autocomplete" formControlName="text" [data]="['Chile', 'Peru']" [isDisabled]="true" />
      <ostrel-datepicker dateLabel="Datepicker" formControlName="day" [isDisabled]="true" />
      <ostrel-slider formControlName="number" [isDisabled]="true" />
    </form>
    <output>{{ values }}</output>
  `,
})
export default class DisabledPage {
  /**
   * The keys must match the `formControlName` attributes in the template. The select takes an
   * array, the country its flag code, the day an ISO text.
   */
  protected readonly form = new FormGroup({
    select: new FormControl(['Chile']),
    country: new FormControl('CL'),
    text: new FormControl('Chile'),
    day: new FormControl('2026-03-18T00:00:00.000Z'),
    number: new FormControl(50),
  });

  /**
   * `value` leaves out controls that the form itself has disabled, so a field missing here would
   * mean that `[isDisabled]` had reached the form.
   */
  protected get values(): string {
    return JSON.stringify(this.form.value);
  }
}
