import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { SpacerConfig } from './widget.component';

@Component({
  selector: 'ostrel-spacer-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SpacerConfiguratorComponent extends ConfiguratorBaseComponent<SpacerConfig> {}
