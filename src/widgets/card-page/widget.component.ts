/*
 * Draws a heading band above a slot for other blocks, with a padding that depends on a media
 * query. The constructor connects the component to the shared watcher, whose callback runs change
 * detection. The template then reads `styles` again, which asks the query for its present state.
 * The connection lasts until `ngOnDestroy`.
 */
import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation, type OnDestroy } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { MediaQueryWatcherService } from '../shared/media-query-watcher.service';
import { getBackgroundStyles, type BackgroundConfig, type StyleMap } from '../shared/styles';

export type CardPageConfig = BackgroundConfig & { heading?: string; subHeading?: string };

/** A page on a card, below a band with its heading. What the back button does is up to the page's host. */
@Component({
  template: `<div class="kvr-u-position--relative">
    <ostrel-app-back-button (click)="emit('backAction')" />
    <div [style]="styles">
      <div class="row collapse kvr-u-text-center">
        <div class="column">
          <div class="qvd-c-card-page__title">
            <h6 class="brand-typography-display-h6">{{ config.heading }}</h6>
          </div>
          <div class="qvd-c-card-page__subtitle">
            <p>{{ config.subHeading }}</p>
          </div>
        </div>
      </div>
    </div>
    <solvance-section class="qvd-c-card-page__section" color="on-gradient" padding="small-5" [hover]="false">
      <quarl-slot name="card-contents" />
    </solvance-section>
  </div>`,
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qvd-c-card-page' },
})
export class CardPageWidgetComponent extends WidgetBaseComponent<CardPageConfig> implements OnDestroy {
  override readonly __slottable = true;
  override readonly __eventEmittable = true;

  private readonly media = inject(MediaQueryWatcherService);

  constructor() {
    super();
    // With `OnPush`, a media query that changes would not redraw the view by itself, so the
    // callback does it.
    this.media.connect(this, () => this.changeDetector.detectChanges());
  }

  get styles(): StyleMap {
    const padding = this.media.mobileQuery.matches ? 'var(--medium)' : 'var(--medium-2)';
    // `padding` comes last, so it wins over any padding among the background styles.
    return { ...getBackgroundStyles(this.config), padding };
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    // Takes the same `this` as `connect` did, since the service is told by it whose connection to
    // end.
    this.media.disconnect(this);
  }
}
