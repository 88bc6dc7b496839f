import { type AfterContentInit, ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** Progress as a bar, with a marker at its end, steps, a status and a title as wanted. */
@Component({
  selector: 'ostrel-progress-bar',
  standalone: false,
  templateUrl: './progress-bar.component.html',
  styleUrl: './progress-bar.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrProgressBarComponent implements AfterContentInit {
  /** In percent. */
  @Input() currentProgress?: number;
  @Input() theme = 'primary';
  @Input() isLarge = false;
  @Input() isDisabled = false;
  @Input() determinate = false;
  @Input() fullClass?: string;
  /** In pixels. */
  @Input() borderRadius?: number;
  @Input() minHeight?: number;

  @Input() progressMarker = true;
  @Input() markerPosition: 'above' | 'below' = 'above';
  @Input() showCurrentProgress = true;
  @Input() markerText = '';
  /** Shows the marker as plain text, without a bubble. */
  @Input() textMarker = false;
  @Input() markerTheme?: string;

  @Input() showSteps = false;
  @Input() currentStep: number | string = '';
  @Input() totalSteps: number | string = '';
  @Input() stepsLabel = '';
  @Input() statusText?: string;
  @Input() statusTextTheme?: string;
  /** Shown below the bar, where no marker stands. */
  @Input() title?: string;

  /** The allowed range of `numOfSteps`. */
  @Input() min = 1;
  @Input() max = 100;

  /** The number of parts into which dividers cut the bar. Later changes don't move the dividers. */
  @Input()
  get numOfSteps(): number {
    return this.steps;
  }
  set numOfSteps(steps: number) {
    if (steps >= this.min && steps <= this.max) this.steps = steps;
    else console.warn('[WARNING]: Invalid value, value must be within min and max values.');
  }
  private steps = 0;

  /** Places of the dividers, in percent. */
  protected dividers: number[] = [];

  ngAfterContentInit(): void {
    const count = this.steps === 1 ? 1 : Math.max(0, this.steps - 1);
    this.dividers = Array.from({ length: count }, (_, index) => ((index + 1) * this.max) / this.steps);
  }

  protected get wrapperClasses(): Record<string, boolean> {
    const { progressMarker, markerPosition, markerTheme, statusTextTheme, fullClass } = this;
    const isBelow = progressMarker && markerPosition === 'below';
    return {
      'kvr-c-progress-bar--large': this.isLarge,
      'kvr-c-progress-bar--disabled': this.isDisabled,
      'kvr-c-progress-bar--determinate': this.determinate,
      'kvr-u-spacer--margin-top-xlg': progressMarker && markerPosition === 'above',
      'kvr-u-spacer--margin-bottom-xxlg': isBelow && !this.textMarker,
      'kvr-c-progress-bar--marker-position--below': isBelow,
      'kvr-u-spacer--margin-bottom-lg': !!this.title,
      [`kvr-c-progress-bar__progress-marker--${markerPosition}`]: true,
      'kvr-c-progress-bar__progress-marker--text': this.textMarker,
      ...(markerTheme && { [`kvr-t-progress-bar__progress-marker--${markerTheme}`]: true }),
      ...(statusTextTheme && { [`kvr-t-progress-bar__status-text--${statusTextTheme}`]: true }),
      ...(fullClass && { [fullClass]: true }),
    };
  }
}
