import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import { DataType, type DataTypeLabelConfig } from './widget.component';

@Component({
  selector: 'qapp-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataTypeLabelConfiguratorComponent extends ConfiguratorBaseComponent<DataTypeLabelConfig> {
  protected readonly DataType = DataType;
  protected readonly types: Record<string, string> = { Text: DataType.Text, Number: DataType.Numeric, Date: DataType.Date };
  protected readonly queries = queriesOf(this);
}
