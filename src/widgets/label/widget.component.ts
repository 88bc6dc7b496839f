import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import {
  getDisplayStyles,
  getFontStyles,
  getSpacingStyles,
  type DisplayStyleConfig,
  type FontStyleConfig,
  type SpacingStyleConfig,
  type StyleMap,
} from '../shared/styles';

export type LabelConfig = FontStyleConfig & SpacingStyleConfig & DisplayStyleConfig & { labelText?: string };

/** One fixed text. */
@Component({
  template: '<p [style]="styles">{{ config.labelText }}</p>',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LabelWidgetComponent extends WidgetBaseComponent<LabelConfig> {
  get styles(): StyleMap {
    return { ...getFontStyles(this.config), ...getSpacingStyles(this.config), ...getDisplayStyles(this.config) };
  }
}
