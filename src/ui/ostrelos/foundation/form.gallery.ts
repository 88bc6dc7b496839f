/*
 * Puts the date, text and choice controls together in one reactive form, so that their looks and
 * values can be compared side by side. Saving appends the form's present values to a list, and the
 * template prints one line for each entry, oldest first.
 */
import { Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { OstrelOSModule } from '../ostrelos.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * The button has no type and therefore submits the form. `getRawValue` builds a new object at each
 * submit and would include disabled controls too, so later edits of the fields do not alter the
 * lines already printed.
 */
@Component({
  imports: [OstrelOSModule, ReactiveFormsModule],
  template: `
    <h1>Form</h1>
    <form [formGroup]="form" style="display: grid; gap: 24px" (ngSubmit)="saved.push(form.getRawValue())">
      <ostrel-datepicker dateLabel="From" formControlName="from" />
      <ostrel-datepicker dateLabel="To" formControlName="to" [keyIn]="true" />
      <ostrel-autocomplete label="Medicine" placeholder="Medicine" formControlName="medicine" [data]="medicines" />
      <ostrel-select label="Unit" formControlName="unit" [expanded]="true">
        @for (unit of ['Tablet', 'Capsule', 'Drop']; track unit) {
          <ostrel-option [value]="unit">{{ unit }}</ostrel-option>
        }
      </ostrel-select>
      <ostrel-country-select label="Made in" formControlName="country" [expanded]="true">
        <ostrel-country-select-option flag="CL" label="Chile" />
        <ostrel-country-select-option flag="PE" label="Peru" />
      </ostrel-country-select>
      <p>Nobody else sees what you save here: neither your company, nor the people who care for you, unless you tell them.</p>
      <button ostrel-button style="justify-self: end">Save</button>
    </form>
    @for (values of saved; track $index) {
      <output style="display: block">{{ asText(values) }}</output>
    }
  `,
})
export default class FormPage {
  protected readonly medicines = ['Amoxicillin', 'Aspirin', 'Ibuprofen'];
  /**
   * The printed values follow the order of these keys, not that of the fields on the page. The
   * select holds an array even for a single choice.
   */
  protected readonly form = new FormGroup({
    medicine: new FormControl(''),
    unit: new FormControl(['Tablet']),
    country: new FormControl('CL'),
    from: new FormControl('2026-03-18T00:00:00.000Z'),
    to: new FormControl(''),
  });
  protected readonly saved: object[] = [];
  /**
   * Templates cannot reach globals such as `JSON`, so the function is offered as a member; it does
   * not depend on `this`.
   */
  protected readonly asText = JSON.stringify;
}
