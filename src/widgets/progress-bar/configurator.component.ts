import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import type { ProgressBarConfig } from './widget.component';

@Component({
  selector: 'qapp-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressBarConfiguratorComponent extends ConfiguratorBaseComponent<ProgressBarConfig> {
  protected readonly queries = queriesOf(this);
}
