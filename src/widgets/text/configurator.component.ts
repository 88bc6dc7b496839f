import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { TextConfig } from './widget.component';

@Component({
  selector: 'ostrel-text-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TextConfiguratorComponent extends ConfiguratorBaseComponent<TextConfig> {}
