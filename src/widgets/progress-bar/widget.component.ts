import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { fillsLine, getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

export type ProgressBarConfig = BoxStyleConfig & { barColor?: string };

/** A track, filled up to a bound percentage. */
@Component({
  template: `<div class="progress-bar-widget" [attr.role]="spoken && 'img'" [attr.aria-label]="spoken" [style]="styles">
    <div
      class="progress-bar-widget__filled-bar"
      [style.background]="config.barColor"
      [style.border-radius]="config.borderRadius"
      [style.width.%]="percentage"
      [style.box-shadow]="outline"
    ></div>
  </div>`,
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.qrl-c-bar]': 'fillsLine(config.width)' },
})
export class ProgressBarWidgetComponent extends WidgetBaseComponent<ProgressBarConfig> {
  override readonly __databound = true;

  protected readonly fillsLine = fillsLine;

  get styles(): StyleMap {
    return getBoxStyles(this.config);
  }

  /** The bound percentage; null if it is no valid one. The bar then keeps its default width, half of the track. */
  protected get percentage(): number | null {
    const value = this.controlMap['$main']?.value;
    const isNumber = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
    return isNumber && Number(value) >= 0 ? Number(value) : null;
  }

  /** What screen readers say. The block has no name of its own, which a "progressbar" would need. */
  protected get spoken(): string | null {
    return this.percentage === null ? null : `${Math.round(this.percentage)} %`;
  }

  protected get outline(): string | null {
    const { borderWidth, borderColor } = this.config;
    return borderWidth && borderColor ? `0 0 0 ${borderWidth} ${borderColor}` : null;
  }
}
