/*
 * Shows three long sections whose headings stick while their section scrolls past. The sections
 * are `position: relative` because a heading left at the end is placed absolutely at its section's
 * bottom.
 */
import { Component } from '@angular/core';
import { KvrStickyModule } from './sticky.module';

@Component({
  imports: [KvrStickyModule],
  template: `
    <h1>Sticky</h1>
    @for (month of ['January', 'February', 'March']; track month) {
      <section style="position: relative; margin-bottom: 24px">
        <h2 ostrel-sticky style="margin: 0; padding: 8px; background: #005c96; color: #fff">{{ month }}</h2>
        @for (day of days; track day) {
          <p>{{ month }} {{ day }}</p>
        }
      </section>
    }
  `,
})
export default class StickyPage {
  protected readonly days = Array.from({ length: 14 }, (_, index) => index + 1);
}
