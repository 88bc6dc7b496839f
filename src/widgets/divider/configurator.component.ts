/*
 * Ties the inherited configurator behaviour to the divider's config type and to a template of its
 * own; the class adds no members.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { DividerConfig } from './widget.component';

@Component({
  selector: 'ostrel-divider-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DividerConfiguratorComponent extends ConfiguratorBaseComponent<DividerConfig> {}
