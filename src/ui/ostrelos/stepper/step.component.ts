import {
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  inject,
  Input,
  type OnChanges,
  ViewEncapsulation,
} from '@angular/core';

/** What a step needs of the stepper around it. */
export abstract class StepFrame {
  abstract readonly isVertical: boolean;
  abstract readonly collapsedVerticalStepper: boolean;
  abstract redrawLines(): void;
}

/** One step of a stepper, with its body. */
@Component({
  selector: 'ostrel-step',
  standalone: false,
  template: `
    @if (stepperGroup.isVertical && (title || tooltipText)) {
      <div class="kvr-c-stepper__title">{{ title || tooltipText }}</div>
    }
    @if (visible || (stepperGroup.isVertical && !stepperGroup.collapsedVerticalStepper)) {
      <ng-content />
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrStepComponent implements OnChanges {
  protected readonly stepperGroup = inject(StepFrame);
  private readonly changes = inject(ChangeDetectorRef);

  @Input({ transform: booleanAttribute }) isDisabled = false;
  @Input({ transform: booleanAttribute }) isComplete = false;
  /** Belongs to the main step before it, and has no number. */
  @Input({ transform: booleanAttribute }) isSubStep = false;
  /** May hold HTML. */
  @Input() tooltipText = '';
  @Input() tooltipPosition = 'top';
  /** The position of the active step's tooltip while it stays shown. */
  @Input() persistingTooltipPosition = 'top';
  /** In milliseconds. */
  @Input() tooltipDelay = 100;
  @Input() title?: string;
  @Input() description?: string;

  visible = false;

  ngOnChanges(): void {
    // The stepper draws the circle and label of this step, and has to render them again.
    this.stepperGroup.redrawLines();
  }

  // Both render at once: the stepper also selects a step in `ngAfterViewInit`, after change detection has passed the steps.
  show(): void {
    this.visible = true;
    this.changes.detectChanges();
  }

  hide(): void {
    this.visible = false;
    this.changes.detectChanges();
  }

  redraw(): void {
    this.changes.markForCheck();
  }
}
