import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getBorderStyles, type StyleMap } from '../shared/styles';

/** Margin and padding are whole CSS shorthands. */
export interface SpacerConfig {
  margin?: string;
  padding?: string;
  borderTopWidth?: string;
  borderRightWidth?: string;
  borderBottomWidth?: string;
  borderLeftWidth?: string;
}

/** Margins, padding and borders around other blocks. */
@Component({
  template: '<div [style]="styles"><quarl-slot name="spacer" /></div>',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SpacerWidgetComponent extends WidgetBaseComponent<SpacerConfig> {
  override readonly __slottable = true;

  get styles(): StyleMap {
    const { margin, padding, borderTopWidth, borderRightWidth, borderBottomWidth, borderLeftWidth } = this.config;
    return { margin, padding, ...getBorderStyles(borderTopWidth, borderRightWidth, borderBottomWidth, borderLeftWidth) };
  }
}
