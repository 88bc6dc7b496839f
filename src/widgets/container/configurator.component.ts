import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { ConditionConfig } from '../shared/editors/condition.component';
import { queriesOf } from '../shared/panel/queries';
import type { FontStyleConfig } from '../shared/styles';
import type { ContainerConfig } from './widget.component';

@Component({
  selector: 'mp-container-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContainerConfiguratorComponent extends ConfiguratorBaseComponent<
  ContainerConfig & FontStyleConfig & ConditionConfig
> {
  protected readonly queries = queriesOf(this);
}
