/*
 * Ties the modal's settings panel to its template; the class adds no members, so all handling of
 * the options is inherited from the base class.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { ModalConfig } from './widget.component';

@Component({
  selector: 'ostrel-modal-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalConfiguratorComponent extends ConfiguratorBaseComponent<ModalConfig> {}
