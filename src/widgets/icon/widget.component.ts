import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

/** All but the color are required. The block type's initial configuration sets them. */
export type IconConfig = BoxStyleConfig & { icon: string; iconSheet: string; size: string; color?: string };

/** One icon of the design system's sheets. */
@Component({
  // Hidden from screen readers, since the icon has no text.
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
