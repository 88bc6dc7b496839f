/*
 * Shows the same five checkboxes twice, unticked and then ticked: plain, label first, focused,
 * disabled, and one that has no visible label and takes its name from `aria-label`.
 */
import { Component } from '@angular/core';
import { SolvanceCheckboxModule } from './checkbox.module';

@Component({
  imports: [SolvanceCheckboxModule],
  template: `
    <h1>Checkbox</h1>
    @for (checked of [false, true]; track checked) {
      <div class="gallery-row">
        <solvance-checkbox [checked]="checked">I agree</solvance-checkbox>
        <solvance-checkbox [checked]="checked" labelPosition="before">Label first</solvance-checkbox>
        <solvance-checkbox [checked]="checked" focused>Focused</solvance-checkbox>
        <solvance-checkbox [checked]="checked" disabled>Disabled</solvance-checkbox>
        <solvance-checkbox [checked]="checked" aria-label="Without a visible label" />
      </div>
    }
  `,
})
export default class CheckboxPage {}
