import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { LabelConfig } from './widget.component';

@Component({
  selector: 'ostrel-label-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LabelConfiguratorComponent extends ConfiguratorBaseComponent<LabelConfig> {}
