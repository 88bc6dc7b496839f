import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getBackgroundStyles, type BackgroundConfig, type StyleMap } from '../shared/styles';

/** A page as high as the screen: blocks at its top, in its middle and at its bottom, before a picture or a colour. */
@Component({
  template: `<div [style]="styles">
    <quarl-slot name="splash-top-contents" />
    <quarl-slot name="splash-middle-contents" />
    <quarl-slot name="splash-bottom-contents" />
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ostrel-splash-page-widget' },
})
export class SplashPageWidgetComponent extends WidgetBaseComponent<BackgroundConfig> {
  override readonly __slottable = true;
  override readonly __eventEmittable = true;

  get styles(): StyleMap {
    return {
      ...getBackgroundStyles(this.config, !!this.config.backgroundColor),
      padding: 'var(--small-4)',
      // As high as the room between the app's bars, or as the window where there is no such page, and on iPhones before iOS 16.
      minHeight: CSS.supports('height', '100cqh') ? '100cqh' : '100vh',
      display: 'flex',
      flexDirection: 'column',
      justifyContent: 'space-between',
      alignItems: 'center',
    };
  }
}
