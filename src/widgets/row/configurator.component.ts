import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { RowConfig } from './widget.component';

@Component({
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RowConfiguratorComponent extends ConfiguratorBaseComponent<RowConfig> {
  protected readonly counts = Array.from({ length: 12 }, (_, index) => index + 1);
  protected readonly across = {
    left: '',
    right: 'align-right',
    middle: 'align-center',
    edges: 'align-justify',
    'space around': 'align-spaced',
  };
  protected readonly upright = { top: 'align-top', middle: 'align-middle', bottom: 'align-bottom', stretch: 'align-stretch' };

  protected numAsArraySize(count?: number | string): undefined[] {
    return Array.from({ length: Number(count) || 0 });
  }

  protected keyOf(index: number): `column${number}ClassProps` {
    return `column${index + 1}ClassProps`;
  }
}
