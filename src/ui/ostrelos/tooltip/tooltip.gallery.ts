import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrTooltipModule } from './tooltip.module';

@Component({
  imports: [KvrTooltipModule, KvrButtonModule],
  template: `
    <h1>Tooltip</h1>
    <div style="display: grid; grid-template-columns: repeat(2, max-content); gap: 100px 260px; padding: 100px 240px">
      @for (side of ['top', 'bottom', 'left', 'right']; track side) {
        <button
          ostrel-button
          ostrel-tooltip
          ostrel-tooltip-text="A few words that <b>explain</b>"
          [ostrel-tooltip-position]="side"
          [trigger]="true"
        >
          {{ side }}
        </button>
      }
    </div>
  `,
})
export default class TooltipPage {}
