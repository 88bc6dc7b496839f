import { Component } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceTooltipModule } from './tooltip.module';

@Component({
  imports: [SolvanceTooltipModule, SolvanceButtonModule],
  template: `
    <h1>Tooltip</h1>
    <div style="display: grid; grid-template-columns: repeat(2, max-content); gap: 100px 260px; padding: 100px 240px">
      @for (side of sides; track side) {
        <button
          solvance-button
          variant="outline"
          solvance-tooltip
          solvance-tooltip-text="A few words that <b>explain</b>"
          [solvance-tooltip-position]="side"
          [trigger]="true"
        >
          {{ side }}
        </button>
      }
      <button solvance-button variant="basic" solvance-tooltip solvance-tooltip-text="Over the pointer" tooltipSize="small">
        on hover
      </button>
    </div>
  `,
})
export default class TooltipPage {
  protected readonly sides = ['top', 'top-left', 'top-right', 'bottom', 'bottom-left', 'bottom-right', 'left', 'right'];
}
