import { ChangeDetectionStrategy, Component, type OnInit } from '@angular/core';
import { ConfiguratorBaseComponent, DataSource, shortId, type BlockBinding } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import type { InputConfig } from './widget.component';

@Component({
  selector: 'qapp-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InputConfiguratorComponent extends ConfiguratorBaseComponent<InputConfig> implements OnInit {
  protected readonly types = {
    'Text Input': 'text',
    'Text Area': 'textarea',
    Select: 'select',
    Date: 'date',
    Password: 'password',
  };
  protected readonly queries = queriesOf(this);
  _readFromWrite = false;

  override ngOnInit(): void {
    super.ngOnInit();
    this._readFromWrite = typeof this.binding.read === 'object';
  }

  protected get binding(): BlockBinding {
    return this.bindingsMap['$main'];
  }

  protected get conditions(): Record<string, string> {
    return (this.binding.writeValidations ??= {}) as Record<string, string>;
  }

  protected get validationIds(): string[] {
    return Object.keys(this.conditions).sort();
  }

  /** With `fromWrite`, the field shows the value that the page has written so far, instead of the one that it has read. */
  _changeRead(fromWrite: boolean): void {
    const query = this.queries['$main'];
    this.binding.read = fromWrite ? { source: DataSource.WriteModel, query } : query;
    this._readFromWrite = fromWrite;
    this._changed();
  }

  _addWriteValidation(): void {
    const id = this._getId();
    this.conditions[id] = '';
    this.explain(id, '');
    this._changed();
  }

  _getId(): string {
    return shortId();
  }

  protected explain(id: string, message: string): void {
    (this.config.validationErrorTextMap ??= {})[id] = message;
  }
}
