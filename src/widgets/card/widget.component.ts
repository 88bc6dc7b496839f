import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getSpacingStyles, type DisplayStyleConfig, type SpacingStyleConfig, type StyleMap } from '../shared/styles';

type Section = 'header' | 'content' | 'footer';
type Side = 'Top' | 'Right' | 'Bottom' | 'Left';

/** Sizes and colours of the sections are names of design tokens. */
export type CardConfig = SpacingStyleConfig &
  Pick<DisplayStyleConfig, 'width' | 'height' | 'display' | 'textAlign' | 'backgroundColor' | 'boxShadow' | 'borderRadius'> &
  Partial<Record<`${Section}Hidden`, boolean>> &
  Partial<Record<`${Section}MinHeight` | `${Section}Padding${Side}`, string>> & {
    borderTopWidth?: string;
    borderTopStyle?: string;
    borderTopColor?: string;
  };

/** A card of the design system, whose three sections hold other blocks. */
@Component({
  selector: 'ostrel-card-widget',
  templateUrl: './widget.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CardWidgetComponent extends WidgetBaseComponent<CardConfig> {
  override readonly __slottable = true;

  get styles(): StyleMap {
    const { width, height, display, textAlign, backgroundColor, boxShadow, borderRadius } = this.config;
    const box = { width, height, display, textAlign, backgroundColor, boxShadow, borderRadius };
    return { ...getSpacingStyles(this.config), ...box, overflow: 'hidden' };
  }

  // Also sides without a value are given to the card, as undefined, which turns off the card's own default.
  getPadding(section: Section): Record<'top' | 'right' | 'bottom' | 'left', string> {
    const side = (name: Side): string =>
      this.config[`${section}Hidden`] ? 'zero' : (this.config[`${section}Padding${name}`] as string);
    return { top: side('Top'), right: side('Right'), bottom: side('Bottom'), left: side('Left') };
  }

  protected minHeight(section: Section): string {
    return this.config[`${section}MinHeight`] as string;
  }
}
