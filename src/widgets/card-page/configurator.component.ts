/*
 * Ties the card page's settings panel to its config type. It adds no members, so its template
 * relies on the base class.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { CardPageConfig } from './widget.component';

@Component({
  selector: 'pwix-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CardPageConfiguratorComponent extends ConfiguratorBaseComponent<CardPageConfig> {}
