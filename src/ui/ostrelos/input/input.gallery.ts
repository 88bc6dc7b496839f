/*
 * A gallery page with an animated input bound to a form control, and a password input whose text a
 * button shows or hides. The template variable mask holds the redaction directive under its
 * exported name, which lets the button call it directly.
 */
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { KvrButtonModule } from '../button';
import { KvrInputModule } from './input.module';

export const allowed = { 'color-contrast': 'The label over an empty input is as pale as a placeholder.' };

/**
 * The label disappears once the input loses its blank class. That rule uses the + selector, so the
 * label has to follow its input directly.
 */
@Component({
  imports: [KvrButtonModule, KvrInputModule, ReactiveFormsModule],
  template: `
    <h1>Input</h1>
    <div>
      <input id="name" type="text" ostrelInput kvrAutofill [animatedInput]="true" [formControl]="name" />
      <label for="name">Name</label>
    </div>
    <h2>Password</h2>
    <input aria-label="Password" password-redaction #mask="pwRedactionDirective" value="secret" />
    <button ostrel-button size="sm" type="button" (click)="mask.toggleMaskField()">Show or hide</button>
  `,
  // Styles that a component around such an input would bring.
  styles: `
    #name {
      width: 100%;
      height: 2rem;
      margin: 1.25rem 0;
      border-width: 0 0 1px;
    }
    input:not(.kvr-u-input--animated-input--blank) + label {
      opacity: 0;
    }
  `,
})
export default class InputPage {
  /**
   * Starts empty, so that the label is visible at first.
   */
  protected readonly name = new FormControl('');
}
