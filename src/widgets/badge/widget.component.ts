import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import type { SolvanceSize } from 'ostrelos-ui-components/experimental-solvance';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getPositionStyles, type PositionStyleConfig, type StyleMap } from '../shared/styles';

export type BadgeConfig = PositionStyleConfig & { badgeText?: string; size?: `${SolvanceSize}`; color: string };

/** A short text on a coloured ground. */
@Component({
  template: `<solvance-badge [solvanceSize]="config.size" [color]="config.color" [style]="styles">{{
    config.badgeText
  }}</solvance-badge>`,
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BadgeWidgetComponent extends WidgetBaseComponent<BadgeConfig> {
  get styles(): StyleMap {
    return getPositionStyles(this.config);
  }
}
