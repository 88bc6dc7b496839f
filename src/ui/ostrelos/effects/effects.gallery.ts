/*
 * Shows the three effects below one another: boxes of equal height, a ripple on click and a
 * background that moves with the page. The empty block at the end makes the page long enough to
 * scroll, without which the parallax would stand still.
 */
import { Component } from '@angular/core';
import { KvrEffectsModule } from './effects.module';

@Component({
  imports: [KvrEffectsModule],
  template: `
    <h1>Effects</h1>
    <h2>Equal heights</h2>
    <div class="gallery-row" ostrel-equalizer>
      @for (text of ['One line', 'Two lines of text that do not fit beside the others', 'One more']; track text) {
        <p class="kvr-u-box--md" style="width: 160px" ostrel-equalizer-child>{{ text }}</p>
      }
    </div>
    <h2>Ripple</h2>
    <p class="kvr-u-box--xlg gallery-colored" ostrel-ripple>Click me</p>
    <h2>Parallax</h2>
    <div ostrelParallax [backgroundUrl]="picture" style="position: relative; height: 300px; overflow: hidden">
      <div class="kvr-c-hero__background" [style]="background"></div>
    </div>
    <div style="height: 900px"></div>
  `,
})
export default class EffectsPage {
  protected readonly picture = '/ostrel-assets/img/auth-container-bg.png';
  /**
   * Fields are initialised in order, so `picture` must stand above this one, or the address would
   * read "undefined".
   */
  protected readonly background = `position: absolute; width: 100%; background: url(${this.picture}) center / cover`;
}
