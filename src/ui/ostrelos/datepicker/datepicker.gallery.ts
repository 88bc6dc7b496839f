/*
 * Shows the datepicker in a grid of settings: typed, in a dialog, opening above, fluid, missing,
 * disabled and read-only. Most fields bind the one control `day`, so a date chosen in one of them
 * appears in the others too. The remaining fields have controls of their own, and the `output`
 * elements print the raw value that a form would get.
 */
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { KvrDatepickerModule } from './datepicker.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrDatepickerModule, ReactiveFormsModule],
  template: `
    <h1>Datepicker</h1>
    <div style="display: grid; gap: 24px; grid-template-columns: repeat(auto-fill, minmax(280px, 1fr))">
      <div>
        <ostrel-datepicker dateLabel="Appointment" helperText="Any day" [closeOnSelect]="true" [formControl]="day" />
        <output>{{ day.value }}</output>
      </div>
      <div>
        <ostrel-datepicker
          dateLabel="Typed"
          helperText="3/5/2024 or March 5, 2024"
          min="2018-01-10"
          [keyIn]="true"
          [formControl]="typed"
        />
        <output>{{ typed.value }}</output>
      </div>
      <ostrel-datepicker
        dateLabel="In an animated field"
        theme="success"
        [keyIn]="true"
        [isInputForm]="true"
        [errorMessageOnKeyIn]="true"
        [leftCalendarIcon]="true"
        [formControl]="day"
      />
      <div>
        <ostrel-datepicker
          dateLabel="In a dialog"
          dateFormat="DD-MMM-YYYY"
          placeholder="DD-MMM-YYYY"
          [isModal]="true"
          [formControl]="inDialog"
        />
        <output>{{ inDialog.value }}</output>
      </div>
      <ostrel-datepicker dateLabel="Above" [reverseDirection]="true" [calendarTriangleDark]="true" [formControl]="day" />
      <ostrel-datepicker dateLabel="Fluid" [autoWidth]="true" [formControl]="day" />
      <ostrel-datepicker dateLabel="Missing" [formControl]="missing" />
      <ostrel-datepicker dateLabel="Disabled" [isDisabled]="true" [formControl]="day" />
      <ostrel-datepicker dateLabel="Disabled, typed" [isDisabled]="true" [keyIn]="true" [formControl]="day" />
      <ostrel-datepicker dateLabel="Read-only" readonly [formControl]="day" />
    </div>
  `,
})
export default class DatepickerPage {
  /**
   * Disabling this control would disable all the fields bound to it, so the disabled examples set
   * `isDisabled` on the field instead.
   */
  protected readonly day = new FormControl('2026-03-18T00:00:00.000Z');
  /**
   * The type is spelled out because a control made from a bare `null` would accept nothing but
   * `null`.
   */
  protected readonly typed = new FormControl<string | null>(null);
  protected readonly inDialog = new FormControl<string | null>(null);
  protected readonly missing = new FormControl(null, Validators.required);

  /**
   * `Validators.required` rejects the `null` from the start, but a control normally becomes
   * touched only once its field is left. Marking it here puts the field in the state of one that
   * was visited and left empty.
   */
  constructor() {
    this.missing.markAsTouched();
  }
}
