import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getTextStyles, type StyleMap, type TextStyleConfig } from '../shared/styles';

export type LabelConfig = TextStyleConfig & { labelText?: string };

/** One fixed text. */
@Component({
  template: '<p [style]="styles">{{ config.labelText }}</p>',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LabelWidgetComponent extends WidgetBaseComponent<LabelConfig> {
  get styles(): StyleMap {
    return getTextStyles(this.config);
  }
}
