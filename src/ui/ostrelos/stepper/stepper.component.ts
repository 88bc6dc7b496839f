import {
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ContentChildren,
  EventEmitter,
  forwardRef,
  inject,
  Input,
  type OnChanges,
  type OnDestroy,
  Output,
  type QueryList,
  type SimpleChanges,
  ViewEncapsulation,
} from '@angular/core';
import { KvrWindowResizeService } from '../foundation';
import { groupSteps, type StepGroup } from './step-groups';
import { KvrStepComponent, StepFrame } from './step.component';

export interface KvrStepperResponsiveConfiguration {
  md: boolean;
  lg: boolean;
}

const uprightUpToMedium: KvrStepperResponsiveConfiguration = { md: true, lg: false };

/** The steps of a task: numbered circles on a line, and the body of the active one. On narrow screens they stand in a column. */
@Component({
  selector: 'ostrel-stepper',
  standalone: false,
  templateUrl: './stepper.component.html',
  styleUrl: './stepper.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: StepFrame, useExisting: forwardRef(() => KvrStepperComponent) }],
})
export class KvrStepperComponent implements StepFrame, OnChanges, AfterViewInit, OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly resizes = inject(KvrWindowResizeService).resizeObservable$.subscribe(() => this.redrawLines());

  /** A click on a step selects it. */
  @Input({ transform: booleanAttribute }) allowNavigation = false;
  /** The steps before the active one count as complete. */
  @Input({ transform: booleanAttribute }) isSequential = true;
  /** Each label stands beside its circle. */
  @Input({ transform: booleanAttribute }) isInline = false;
  @Input() theme = '';
  @Input() bgTheme = '';
  /** Colours every circle, whatever its state. */
  @Input() persistentTheme = '';
  @Input() completeTitleText = 'Complete';
  @Input({ transform: booleanAttribute }) toggleActive = true;
  /** In pixels. */
  @Input() stepperHeaderSidePadding = 0;
  @Input({ transform: booleanAttribute }) stepperPadding = true;
  /** In a column, only the active step shows its body. */
  @Input({ transform: booleanAttribute }) collapsedVerticalStepper = false;
  /** Whether the steps stand in a column in medium and in large windows. In small ones they always do. */
  @Input() responsiveConfiguration = uprightUpToMedium;
  @Input({ transform: booleanAttribute }) allowLabelWrapping = false;
  /** The line shows how far the task has come. */
  @Input({ transform: booleanAttribute }) coloredBar = false;
  @Input({ transform: booleanAttribute }) persistentTooltipOnActiveStep = false;

  @Output() readonly onChange = new EventEmitter<true>();
  @Output() readonly selectedIndexChange = new EventEmitter<number>();

  @ContentChildren(KvrStepComponent) readonly steps!: QueryList<KvrStepComponent>;

  activeStepIndex = 0;
  private viewReady = false;

  @Input({ transform: booleanAttribute }) set isVertical(vertical: boolean) {
    this.responsiveConfiguration = vertical ? { md: true, lg: true } : uprightUpToMedium;
  }
  get isVertical(): boolean {
    if (innerWidth < 768) return true;
    return innerWidth <= 1024 ? this.responsiveConfiguration.md : this.responsiveConfiguration.lg;
  }

  @Input() set selectedIndex(index: number) {
    if (index === this.activeStepIndex) return;
    this.activeStepIndex = index;
    this.selectStep(index);
  }
  get selectedIndex(): number {
    return this.activeStepIndex;
  }

  ngOnChanges({ responsiveConfiguration }: SimpleChanges): void {
    // This input takes precedence over `isVertical`, whichever of them was set last.
    if (responsiveConfiguration) this.responsiveConfiguration = responsiveConfiguration.currentValue ?? uprightUpToMedium;
    if (this.viewReady) this.redrawLines();
  }

  ngAfterViewInit(): void {
    this.viewReady = true;
    this.selectStep(this.activeStepIndex);
    this.steps.changes.subscribe(() => {
      for (const step of this.steps) step.hide();
      this.selectStep(this.activeStepIndex);
      this.changes.markForCheck();
    });
  }

  ngOnDestroy(): void {
    this.resizes.unsubscribe();
  }

  selectStep(index: number): void {
    const step = this.viewReady && this.steps.get(index);
    if (!step || step.isDisabled) return;
    for (const other of this.steps) if (other !== step && other.visible) other.hide();
    this.activeStepIndex = index;
    step.show();
    this.changes.markForCheck();
    this.onChange.emit(true);
    this.selectedIndexChange.emit(index);
  }

  /** Draws the steps again, with their labels and the lines between them. */
  redrawLines(): void {
    this.changes.markForCheck();
    this.steps?.forEach(step => step.redraw());
  }

  protected get groups(): StepGroup[] {
    return groupSteps(this.steps.toArray());
  }

  protected get themeClasses(): string[] {
    return [
      this.theme && `kvr-t-stepper--${this.theme}`,
      this.bgTheme && `kvr-t-stepper-bg--${this.bgTheme}`,
      this.persistentTheme && `kvr-t-stepper-persistent--${this.persistentTheme}`,
    ].filter(Boolean);
  }

  /** With labels beside the circles, the steps start at equal distances; otherwise each has a column of the same width. */
  protected get columns(): string | null {
    const count = this.steps.length;
    if (this.isVertical || !count) return null;
    return this.isInline && count > 1 ? `repeat(${count - 1}, minmax(0, 1fr)) auto` : `repeat(${count}, minmax(0, 1fr))`;
  }

  /** The line up to the active step: complete as far as its main step, and active from there. */
  protected progress(groups: StepGroup[]): string | null {
    if (!this.coloredBar || !this.isSequential || !groups[this.activeStepIndex]) return null;
    const share = (index: number) => `${(index / (groups.length - 1)) * 100}%`;
    const [complete, active] = [share(groups[this.activeStepIndex].first), share(this.activeStepIndex)];
    return `linear-gradient(to right, var(--kvr-stepper-complete) ${complete}, var(--kvr-stepper-color) ${complete} ${active}, #ccc ${active})`;
  }

  /** A step is active from when it is reached until its group ends: a main step stays active during its sub-steps. */
  protected isActive(index: number, { last }: StepGroup): boolean {
    if (!this.isSequential) return index === this.activeStepIndex;
    return index <= this.activeStepIndex && this.activeStepIndex <= last;
  }

  /** A group is complete once the task has gone beyond it. */
  protected isPassed({ last }: StepGroup): boolean {
    return this.isSequential && this.activeStepIndex > last;
  }

  protected press(event: Event, index: number): void {
    if (!this.allowNavigation) return;
    event.preventDefault();
    this.selectStep(index);
  }
}
