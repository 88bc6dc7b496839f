import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ThemedConfiguratorComponent } from '../shared/panel/themed-configurator.component';
import type { IconConfig } from './widget.component';

@Component({
  selector: 'ostrel-icon-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IconConfiguratorComponent extends ThemedConfiguratorComponent<IconConfig> {}
