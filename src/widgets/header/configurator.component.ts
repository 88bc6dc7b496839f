import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { HeaderConfig } from './widget.component';

@Component({
  selector: 'quarl-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderConfiguratorComponent extends ConfiguratorBaseComponent<HeaderConfig> {}
