/*
 * Draws the library's global style classes on plain HTML elements: typography, circles, shadows,
 * lists, tables and form fields. Loops build most of the class names from a common prefix and a
 * size, step or name. No component is imported, so what is seen here comes from the stylesheets
 * alone.
 */
import { Component } from '@angular/core';

/** The global classes, drawn with `?legacy` for the form controls' own look. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * With no forms module at work, the e-mail field carries `ng-invalid` and `ng-touched` by hand to
 * take the state that Angular would otherwise set. Its message stands in a data attribute of the
 * label, and the table cells likewise repeat their column's heading in one, since plain markup has
 * no component to pass such texts to.
 */
@Component({
  template: `
    <h1>Utilities</h1>
    @for (name of typography; track name) {
      <div [class]="'kvr-o-' + name">{{ name }}</div>
    }
    <div class="gallery-row">
      @for (size of ['xsm', 'sm', 'md', 'lg', 'xlg']; track size) {
        <span [class]="'kvr-c-circle--' + size + ' kvr-t-circle--success'">A</span>
      }
      <span class="kvr-c-circle--lg kvr-c-circle--border kvr-t-circle--border-alert">A</span>
    </div>
    <div class="gallery-row">
      @for (step of [1, 2, 3, 4, 5, 6, 7]; track step) {
        <span [class]="'kvr-u-box--md kvr-u-shadow-depth-' + step">{{ step }}</span>
      }
    </div>
    <ul class="kvr-u-list-inline--pipes">
      @for (link of ['Terms', 'Privacy', 'Contact']; track link) {
        <li>
          <a href="#">{{ link }}</a>
        </li>
      }
    </ul>
    <table class="kvr-u-table--responsive kvr-u-table--striped kvr-u-table--row-highlight kvr-u-table--dense">
      <thead>
        <tr>
          <th>Name</th>
          <th>Dose</th>
        </tr>
      </thead>
      <tbody>
        @for (name of ['Ibuprofen', 'Paracetamol', 'Vitamin D']; track name) {
          <tr>
            <td data-ostrel-table-th="Name">{{ name }}</td>
            <td data-ostrel-table-th="Dose">200 mg</td>
          </tr>
        }
      </tbody>
    </table>
    <div class="gallery-row kvr-t-radio--alert">
      <input id="yes" type="radio" name="answer" checked /><label for="yes">Yes</label>
      <input id="no" type="radio" name="answer" /><label for="no">No</label>
    </div>
    <div class="kvr-o-form-input-field">
      <input id="mail" type="email" class="ng-invalid ng-touched" />
      <label for="mail" data-kvr-invalid-text="This is no address.">E-mail</label>
    </div>
    <select aria-label="Country">
      <option>Italy</option>
    </select>
    <textarea aria-label="Note"></textarea>
    <blockquote>
      Well begun is half done.
      <cite>Somebody</cite>
    </blockquote>
  `,
})
export default class UtilitiesPage {
  /**
   * Yields 18 names, which the template prefixes with `kvr-o-`: level 1 becomes 'h1' and then the
   * class `kvr-o-h1`. A name added here shows up on the page without a change to the template.
   */
  protected readonly typography = [
    ...[1, 2, 3, 4, 5, 6].map(level => `h${level}`),
    ...[1, 2, 3, 4, 5].map(level => `subheader-${level}`),
    ...[1, 2, 3, 4].map(level => `display-${level}`),
    ...['body-2', 'dense-1', 'dense-2'],
  ];
}
