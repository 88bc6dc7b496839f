import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import type { PieChartConfig } from './widget.component';

/** The widget's settings while they are typed: a number field that is emptied stores null. */
type PieChartSettings = Omit<PieChartConfig, 'chartSize' | 'lineWidth' | 'dataPoints'> &
  Partial<Record<'chartSize' | 'lineWidth' | 'dataPoints', number | null>>;

/** The most colour fields that the panel shows: nobody could tell more arcs apart, and a typing mistake must not draw a million. */
const MOST_COLOURS = 100;

@Component({
  selector: 'qapp-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PieChartConfiguratorComponent extends ConfiguratorBaseComponent<PieChartSettings> {
  protected readonly queries = queriesOf(this);

  /** A list with an entry for each colour field: one while the number is absent or emptied. */
  protected counter(count: number | null = null): undefined[] {
    return Array.from({ length: Math.min(count ?? 1, MOST_COLOURS) });
  }

  protected colour(index: number, colour: string): void {
    const colours = (this.config.dataPointsColors ??= []);
    while (colours.length < index) colours.push('');
    colours[index] = colour;
  }
}
