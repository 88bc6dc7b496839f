import { Component } from '@angular/core';
import { KvrSideScrollerModule } from './side-scroller.module';

@Component({
  imports: [KvrSideScrollerModule],
  template: `
    <h1>Side scroller</h1>
    <div style="max-width: 400px">
      <div ostrel-side-scroller style="display: flex">
        @for (day of days; track day) {
          <span class="kvr-u-box--md kvr-u-no-wrap">{{ day }}</span>
        }
      </div>
    </div>
  `,
})
export default class SideScrollerPage {
  protected readonly days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
}
