/*
 * Draws a divider as the top border of an empty element. The template reads `styles`, which turns
 * the config into CSS and takes its margin from `marginStyle`. Both are getters without stored
 * state, so they follow the current config.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { fillsLine, type StyleMap } from '../shared/styles';

export interface DividerConfig {
  width?: string;
  borderWidth?: string;
  borderColor?: string;
  /** "left", "center", "right" or "custom". Without it, the margins have no effect. */
  align?: string;
  marginTop?: string;
  marginRight?: string;
  marginBottom?: string;
  marginLeft?: string;
}

/** A horizontal rule. */
@Component({
  template: '<div [style]="styles"></div>',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.qrl-c-bar]': 'fillsLine(config.width)' },
})
export class DividerWidgetComponent extends WidgetBaseComponent<DividerConfig> {
  /**
   * Host bindings see only members of the class, so the imported function needs this field.
   */
  protected readonly fillsLine = fillsLine;

  get styles(): StyleMap {
    const { width, borderWidth, borderColor } = this.config;
    return {
      width,
      borderTopWidth: borderWidth,
      borderTopColor: borderColor || 'var(--border)',
      borderTopStyle: 'solid',
      margin: this.marginStyle,
    };
  }

  get marginStyle(): string {
    const { align, marginTop, marginRight, marginBottom, marginLeft } = this.config;
    // Missing or empty margins become '0', because a gap would shift the values of the shorthand.
    // With align "left" and only a marginTop of 8px the result is "8px auto 0 0".
    const [top, right, bottom, left] = [marginTop, marginRight, marginBottom, marginLeft].map(margin => margin || '0');
    switch (align) {
      case 'left':
        return `${top} auto ${bottom} ${left}`;
      case 'center':
        return `${top} auto ${bottom} auto`;
      case 'right':
        return `${top} ${right} ${bottom} auto`;
      case 'custom':
        return `${top} ${right} ${bottom} ${left}`;
      default:
        return '0 auto';
    }
  }
}
