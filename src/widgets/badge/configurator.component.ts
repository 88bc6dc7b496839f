import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ThemedConfiguratorComponent } from '../shared/panel/themed-configurator.component';
import type { BadgeConfig } from './widget.component';

@Component({
  selector: 'ostrel-badge-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BadgeConfiguratorComponent extends ThemedConfiguratorComponent<BadgeConfig> {
  protected readonly sizes: Record<string, BadgeConfig['size']> = { Small: 'small', Medium: 'medium', Large: 'large' };
}
