/*
 * Ties the carousel's settings panel to its config type, and leaves all behaviour to the base
 * class and the template.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { CarouselConfig } from './widget.component';

@Component({
  selector: 'ostrel-carousel-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CarouselConfiguratorComponent extends ConfiguratorBaseComponent<CarouselConfig> {}
