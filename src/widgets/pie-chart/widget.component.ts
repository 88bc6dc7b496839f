import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent, WidgetOutletComponent } from 'trdx-ostrelos-ui-widget-core';
import { getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

export type PieChartConfig = BoxStyleConfig & {
  /** The ring's diameter. */
  chartSize: number;
  /** The ring's thickness. */
  lineWidth: number;
  /** How many values are drawn at most. */
  dataPoints?: number | string | null;
  dataPointsColors?: (string | null)[];
};

/** A ring with an arc for each bound number, and room for other blocks in its middle. */
@Component({
  templateUrl: './widget.component.html',
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PieChartWidgetComponent extends WidgetBaseComponent<PieChartConfig> {
  override readonly __databound = true;
  override readonly __slottable = true;

  private readonly outlet = inject(WidgetOutletComponent, { optional: true });

  get styles(): StyleMap {
    return getBoxStyles(this.config);
  }

  protected get viewSize(): number {
    return this.config.chartSize + this.config.lineWidth;
  }

  protected get percentages(): number[] {
    const value = this.controlMap['$main']?.value;
    // JSONata gives a single result without a list.
    return this.convertDataValues(value ? [value].flat() : []);
  }

  /**
   * How far each circle reaches round the ring, in percent. The circles lie on top of each other, the whole ring first, so that
   * each shows only where the next one ends. Values that have no shares, such as negative ones, draw nothing.
   */
  convertDataValues(values: readonly unknown[]): number[] {
    // Without `dataPoints`, all values are drawn; with an emptied one, none. The stored options alone tell undefined from null.
    const { dataPoints } = (this.outlet ?? this).config as Partial<PieChartConfig>;
    const drawn = values.slice(0, dataPoints === undefined ? undefined : Math.max(0, Number(dataPoints)));
    const weights = drawn.map(Number).reverse();
    const total = weights.reduce((sum, weight) => sum + weight, 0);
    if (!(total > 0) || !weights.every(weight => weight >= 0)) return [];
    let reach = 100;
    return weights.map(weight => {
      const percentage = reach;
      reach -= (weight / total) * 100;
      return percentage;
    });
  }

  getDashArray(chartSize: number): number {
    return Math.PI * chartSize;
  }

  getDashOffset(chartSize: number, percentage: number): number {
    return (this.getDashArray(chartSize) * (100 - percentage)) / 100;
  }

  /** The colours in reverse, since the last value is drawn first. */
  protected colorOf(circle: number): string {
    const colors = this.config.dataPointsColors ?? [];
    return colors[colors.length - 1 - circle] || 'blue';
  }
}
