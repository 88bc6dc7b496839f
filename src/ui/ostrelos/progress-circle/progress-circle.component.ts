import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject, Input, ViewEncapsulation } from '@angular/core';

/** Progress as an arc around a percentage, a step count or any content. */
@Component({
  selector: 'ostrel-progress-circle',
  standalone: false,
  templateUrl: './progress-circle.component.html',
  styleUrl: './progress-circle.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrProgressCircleComponent {
  private readonly changes = inject(ChangeDetectorRef);

  @Input() currentProgress?: number;
  @Input() min = 0;
  @Input() max = 100;
  @Input() radius = 60;
  @Input() thickness = 4;
  @Input() theme?: string;
  @Input() showCurrentProgress = true;
  @Input() showSteppedProgress = false;
  @Input() currentStep: number | string = 1;
  @Input() totalSteps: number | string = 5;
  @Input() totalText = 'complete';
  /** In pixels. */
  @Input() currentProgressFontSize?: number;

  /** Renders again, for callers that set fields of the instance directly. */
  calculateProgress(): void {
    this.changes.markForCheck();
  }

  /** The width and the height of the drawing. */
  get size(): number {
    return 2 * this.center;
  }

  protected get center(): number {
    return this.radius + this.thickness;
  }

  /** The arc's length and the gap after it. */
  protected get dashString(): string {
    const circumference = Math.floor(2 * Math.PI * this.radius);
    const arc = Math.round(this.ratio * circumference);
    return `${arc}, ${circumference - arc}`;
  }

  protected get progressPercent(): number {
    return Math.min(1, this.ratio);
  }

  /** 0 without a progress or a range. */
  private get ratio(): number {
    const ratio = ((this.currentProgress ?? this.min) - this.min) / (this.max - this.min);
    return Number.isFinite(ratio) ? ratio : 0;
  }
}
