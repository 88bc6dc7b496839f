import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { AccordionConfig } from './widget.component';

@Component({
  selector: 'ostrel-accordion-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccordionConfiguratorComponent extends ConfiguratorBaseComponent<AccordionConfig> {}
