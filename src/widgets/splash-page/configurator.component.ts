import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { BackgroundConfig } from '../shared/styles';

@Component({
  selector: 'ostrel-splash-page-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SplashPageConfiguratorComponent extends ConfiguratorBaseComponent<BackgroundConfig> {}
