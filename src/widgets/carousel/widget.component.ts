import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { QuarlConfigService, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { entries } from '../shared/slots';

export interface CarouselConfig {
  numberOfSlides?: number | null;
  /** Whether there are dots below the slides, which lead to them. */
  pagination?: boolean;
}

/** Slides side by side: one in the middle, with the edges of its neighbours. */
@Component({
  templateUrl: './widget.component.html',
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qrl-c-line' },
})
export class CarouselWidgetComponent extends WidgetBaseComponent<CarouselConfig> {
  override readonly __slottable = true;
  override readonly __databound = true;
  override readonly __eventEmittable = true;

  protected readonly editMode$ = inject(QuarlConfigService).editMode$;
  protected readonly entries = entries;
}
