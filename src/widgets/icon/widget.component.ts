import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

/** The block type's starting configuration sets what the design system needs to draw an icon. */
export type IconConfig = BoxStyleConfig & { icon: string; iconSheet: string; size: string; color?: string };

/** One icon of the design system's sheets. */
@Component({
  // Nobody could hear what it shows: it has no text.
  template: `<solvance-icon
    ariaHidden="true"
    [icon]="config.icon"
    [iconSheet]="config.iconSheet"
    [size]="config.size"
    [color]="config.color"
    [style]="styles"
  />`,
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IconWidgetComponent extends WidgetBaseComponent<IconConfig> {
  get styles(): StyleMap {
    return getBoxStyles(this.config);
  }
}
