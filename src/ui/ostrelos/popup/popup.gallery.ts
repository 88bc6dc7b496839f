import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrPopupModule } from './popup.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrPopupModule, KvrButtonModule],
  template: `
    <h1>Popup</h1>
    <div class="gallery-row" style="justify-content: space-between">
      <button ostrel-popup ostrel-button>
        Where there is room
        <ostrel-popup-content popupTitle="Choose a <em>block</em>" [backButton]="true">
          <p>Escape, a click elsewhere or the X hides it.</p>
          <button ostrel-button [flat]="true">Something to press</button>
        </ostrel-popup-content>
      </button>
      @for (side of sides; track side) {
        <button ostrel-popup ostrel-button [outline]="true">
          {{ side }}
          <ostrel-popup-content popupTitle="At the {{ side }}" theme="primary" [position]="side" [defaultWidth]="300" />
        </button>
      }
      <button ostrel-popup ostrel-button [flat]="true">
        Laid over
        <ostrel-popup-content [isDropdownVariant]="true" [defaultWidth]="250">Without a title</ostrel-popup-content>
      </button>
    </div>
  `,
})
export default class PopupPage {
  protected readonly sides = ['right', 'top', 'left', 'bottom'] as const;
}
