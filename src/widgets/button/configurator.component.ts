/*
 * Holds the fixed choices that the button's settings panel offers, while the chosen values live in
 * the `ButtonConfig` that the base class manages. The lists take their types from that config, so
 * a misspelt variant, size or side fails to compile.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ConfiguratorBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { queriesOf } from '../shared/panel/queries';
import type { ButtonConfig } from './widget.component';

@Component({
  selector: 'ostrel-button-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonConfiguratorComponent extends ConfiguratorBaseComponent<ButtonConfig> {
  /**
   * Not checked by the compiler, as `type` is a plain string: 'inline-text' and 'checkbox' must
   * equal the values in the widget's `ButtonType`.
   */
  protected readonly types = { Regular: 'regular', 'Inline text': 'inline-text', Checkbox: 'checkbox' };
  protected readonly variants: ButtonConfig['variant'][] = [
    'outline',
    'outline-reverse',
    'basic',
    'basic-reverse',
    'text',
    'text-reverse',
    'circle',
    'circle-reverse',
  ];
  protected readonly sizes: Record<string, ButtonConfig['size']> = { Small: 'small', Medium: 'medium', Large: 'large' };
  protected readonly sides: ButtonConfig['iconPosition'][] = ['left', 'right'];
  protected readonly queries = queriesOf(this);
}
