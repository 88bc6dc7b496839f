import { Component } from '@angular/core';
import { KvrPullQuoteModule } from './pull-quote.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrPullQuoteModule],
  template: `
    <h1>Pull quote</h1>
    <ostrel-pull-quote cite="Ada Lovelace">Well begun is half done.</ostrel-pull-quote>
    <p></p>
    <ostrel-pull-quote right cite="Ada Lovelace">On the right</ostrel-pull-quote>
    <p></p>
    <ostrel-pull-quote media cite="Ada Lovelace">
      <ostrel-pull-quote-media>
        <img src="/ostrel-assets/img/logos/ostrel/ostrel_vpl_horizontal_rgb.png" alt="Ostrel" width="103" />
      </ostrel-pull-quote-media>
      Beside a picture
    </ostrel-pull-quote>
  `,
})
export default class PullQuotePage {}
