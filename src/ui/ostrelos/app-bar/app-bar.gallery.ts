/*
 * Demonstrates the bar on a page long enough to scroll. The page is 200 pixels lower than the
 * window, and the search button leads to the field beneath day 10. A chosen action writes its
 * `alt` into `told`, the back button writes "Back".
 */
import { Component } from '@angular/core';
import { KvrAppBarModule } from './app-bar.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrAppBarModule],
  template: `
    <h1>App bar</h1>
    <p>{{ told }}</p>
    <ostrel-app-bar
      enableBackButton
      pageTitle="Medications"
      searchScrollTo="find"
      [fixedElementsHeight]="200"
      [actions]="actions"
      (onActionClick)="told = $event"
      (onBackClick)="told = 'Back'"
    >
      <p>Scroll down: the bar shows beyond 100 pixels.</p>
      @for (day of days; track day) {
        <p>Day {{ day }}</p>
        @if (day === 10) {
          <label id="find">Find <input type="search" /></label>
        }
      }
    </ostrel-app-bar>
  `,
})
export default class AppBarPage {
  protected told = 'Nothing chosen yet';
  protected readonly days = Array.from({ length: 30 }, (_, index) => index + 1);
  /**
   * `Add` and `Print` get buttons in the bar; `Share` and `Delete`, beyond the first two, go to
   * its menu.
   */
  protected readonly actions = [
    { icon: 'add', alt: 'Add' },
    { icon: 'print', alt: 'Print' },
    { icon: 'share', alt: 'Share' },
    { icon: 'delete', alt: 'Delete' },
  ];
}
