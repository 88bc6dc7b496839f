/*
 * Lets the panel be opened from the page beneath and closed by a key, a click or its own button.
 * The sentence above follows `asideOpened` and `asideClosed`, so it changes when the slide ends,
 * not when it begins.
 */
import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrAsideModule } from './aside.module';

@Component({
  imports: [KvrAsideModule, KvrButtonModule],
  template: `
    <h1>Aside</h1>
    <p>The panel has {{ state }}.</p>
    <ostrel-aside #aside (asideOpened)="state = 'opened'" (asideClosed)="state = 'closed'">
      <div class="kvr-u-box--lg" style="min-height: 300px">
        <p>The page beneath</p>
        <button ostrel-button (click)="aside.open()">Open</button>
      </div>
      <div ostrel-aside-content style="width: 260px; padding: 16px">
        <p>Escape, a click beside the panel or this button closes it.</p>
        <button ostrel-button [outline]="true" (click)="aside.close()">Close</button>
      </div>
    </ostrel-aside>
  `,
})
export default class AsidePage {
  protected state = 'not moved yet';
}
