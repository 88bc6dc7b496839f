import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { Display } from '../shared/styles';
import type { RepeaterConfig } from './widget.component';

@Component({
  selector: 'ostrel-modal-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RepeaterConfiguratorComponent extends ConfiguratorBaseComponent<RepeaterConfig> {
  override readonly __databound = true;
  protected readonly displaysValues: readonly string[] = Object.values(Display);
}
