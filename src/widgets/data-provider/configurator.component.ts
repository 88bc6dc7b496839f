import { ChangeDetectionStrategy, Component, type OnInit } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { DataProviderConfig } from './widget.component';

@Component({
  selector: 'ostrel-modal-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataProviderConfiguratorComponent extends ConfiguratorBaseComponent<DataProviderConfig> implements OnInit {
  override readonly __databound = true;

  override ngOnInit(): void {
    super.ngOnInit();
    this._cleanUpMappings();
  }

  _cleanUpMappings(): void {
    this.config.queryMappings = (this.config.queryMappings ?? []).filter(mapping => mapping?.binding && mapping.queryParam);
  }

  /** Adds an empty row, which is not reported as a change until it is filled in. */
  addParam(): void {
    (this.config.queryMappings ??= []).push({ queryParam: '', binding: '' });
  }
}
