/*
 * Lines up the states of a form field: with hint, prefix and suffix, invalid, disabled, read-only
 * and around a textarea. Plain attributes on the inputs are enough for these, except for the
 * invalid one, which is bound to a form control so that the page can set its state from code.
 */
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { SolvanceIconModule } from '../icon';
import { SolvanceInputModule } from '../input';
import { SolvanceStylingModule } from '../styling';
import { SolvanceFormFieldModule } from './form-field.module';

@Component({
  imports: [SolvanceFormFieldModule, SolvanceInputModule, SolvanceIconModule, SolvanceStylingModule, ReactiveFormsModule],
  template: `
    <h1>Form field</h1>
    <solvance-control>
      <solvance-label>Name</solvance-label>
      <input solvanceInput required placeholder="As on your passport" />
      <solvance-hint>Shown to your clinic</solvance-hint>
    </solvance-control>
    <solvance-control>
      <solvance-label>Weight</solvance-label>
      <solvance-prefix [solvanceSpacing]="{ pl: 's16' }">
        <solvance-icon icon="e-add-outline" iconSheet="action" size="small-4" ariaHidden="true" />
      </solvance-prefix>
      <input solvanceInput type="number" value="62" />
      <solvance-suffix [solvanceSpacing]="{ pr: 's16' }">kg</solvance-suffix>
    </solvance-control>
    <solvance-control>
      <solvance-label>Invalid</solvance-label>
      <input solvanceInput type="email" [formControl]="email" />
      <solvance-error>
        Please enter the e-mail address that your employer has on record, such as ada@acme.example
      </solvance-error>
    </solvance-control>
    <solvance-control>
      <solvance-label>Disabled</solvance-label>
      <input solvanceInput disabled value="Ada Lovelace" />
    </solvance-control>
    <solvance-control>
      <solvance-label>Read-only</solvance-label>
      <input solvanceInput readonly value="Ada Lovelace" />
    </solvance-control>
    <solvance-control>
      <solvance-label>Notes</solvance-label>
      <textarea solvanceInput rows="3" placeholder="Anything to remember"></textarea>
    </solvance-control>
  `,
})
export default class FormFieldPage {
  /**
   * Nothing follows the at sign, so Validators.email rejects the value from the start.
   */
  protected readonly email = new FormControl('ada@', Validators.email);

  constructor() {
    // The field shows its error only while the control is both invalid and touched. Touching it
    // here, before the first drawing, makes the message visible without a visitor having to enter
    // and leave the input.
    this.email.markAsTouched();
  }
}
