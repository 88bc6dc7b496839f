import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { IconConfig } from './widget.component';

@Component({
  selector: 'ostrel-icon-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IconConfiguratorComponent extends ConfiguratorBaseComponent<IconConfig> {}
