import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { AvatarConfig } from './widget.component';

@Component({
  selector: 'ostrel-avatar-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarConfiguratorComponent extends ConfiguratorBaseComponent<AvatarConfig> {
  protected readonly sizes = { 'Small-5': 'small-5', Medium: 'medium', 'Medium-2': 'medium-2', 'Medium-4': 'medium-4' };
}
