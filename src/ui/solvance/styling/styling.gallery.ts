/*
 * Demo page that shows the styling directives on plain elements, from a line for each type name to
 * a masked input. The page holds only the list of names; the button reaches the password directive
 * through the template variable `mask`. The layer lies in a box with `position: relative`, because
 * an absolutely positioned element is placed against its nearest positioned ancestor.
 */
import { Component } from '@angular/core';
import { SOLVANCE_LEGACY_TYPE_NAMES, SOLVANCE_TYPE_NAMES } from '../theme/type-names';
import { SolvanceStylingModule } from './styling.module';

@Component({
  imports: [SolvanceStylingModule],
  template: `
    <h1>Styling</h1>
    @for (name of types; track name) {
      <div [solvanceType]="name">{{ name }}</div>
    }
    <div class="gallery-row">
      @for (color of ['primary', 'secondary', 'danger', 'surface-variant']; track color) {
        <span [solvanceColor]="color" [solvanceSpacing]="{ px: 's16', paddingY: 's8' }">{{ color }}</span>
      }
      <span solvanceGradient="gradient-2" solvanceType="title-1">Gradient</span>
      <span [solvanceStyle]="{ 'width.px': 120, '--mine': 'var(--primary)', borderBottom: '2px solid var(--mine)' }">Styles</span>
    </div>
    <div style="position: relative; height: 80px">
      Under a layer
      <div [overlay]="{ color: 'primary', opacity: 0.3 }"></div>
    </div>
    <div class="gallery-row" solvance-equalizer>
      @for (text of ['One line', 'Two lines of text that do not fit beside the others', 'One more']; track text) {
        <div solvanceColor="surface-variant" style="width: 160px" solvance-equalizer-child>{{ text }}</div>
      }
    </div>
    <input aria-label="Password" solvancePasswordRedaction #mask="solvancePasswordRedaction" value="secret" />
    <button type="button" (click)="mask.toggleMaskField()">Show or hide</button>
  `,
})
export default class StylingPage {
  /**
   * Current names come first. The template tracks lines by name, so a name should stand in only
   * one of the two lists.
   */
  protected readonly types = [...SOLVANCE_TYPE_NAMES, ...SOLVANCE_LEGACY_TYPE_NAMES];
}
