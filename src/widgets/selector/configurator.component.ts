import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import type { SelectorConfig } from './widget.component';

@Component({
  selector: 'ostrel-tabs-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SelectorConfiguratorComponent extends ConfiguratorBaseComponent<SelectorConfig> {
  protected readonly queries = queriesOf(this);
}
