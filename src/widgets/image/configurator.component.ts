import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import type { ImageConfig } from './widget.component';

@Component({
  selector: 'ostrel-image-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ImageConfiguratorComponent extends ConfiguratorBaseComponent<
  ImageConfig & { linkType?: string; isExternal?: boolean }
> {
  protected readonly queries = queriesOf(this);
}
