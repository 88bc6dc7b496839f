/*
 * Shows the slide toggle in an off row and an on row. Each row has the label after the switch, the
 * label before it, a disabled toggle, and one named by `aria-label` alone.
 */
import { Component } from '@angular/core';
import { SolvanceSlideToggleModule } from './slide-toggle.module';

@Component({
  imports: [SolvanceSlideToggleModule],
  template: `
    <h1>Slide toggle</h1>
    @for (checked of [false, true]; track checked) {
      <div class="gallery-row">
        <solvance-slide-toggle [checked]="checked">Active</solvance-slide-toggle>
        <solvance-slide-toggle [checked]="checked" labelPosition="before">Label first</solvance-slide-toggle>
        <solvance-slide-toggle [checked]="checked" disabled>Disabled</solvance-slide-toggle>
        <solvance-slide-toggle [checked]="checked" aria-label="Without a visible label" />
      </div>
    }
  `,
})
export default class SlideTogglePage {}
