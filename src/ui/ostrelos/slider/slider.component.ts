import {
  type AfterContentInit,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  numberAttribute,
  type OnDestroy,
  Output,
  ViewChild,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { clamp } from 'es-toolkit';
import { type Subscription, takeLast, tap } from 'rxjs';
import { drag, FormBoundDirective, pointerClientPosition, snap } from '~/ui/core';
import { dragEnd, type Ends, floorToHundredths } from './scrubbers';

/** The range after the member has let go of a scrubber. */
export interface KvrSliderRange {
  lower: number;
  upper: number;
  inner: number;
}

/** A track with a scrubber for a number, or with two for a range: then its value is a pair. */
@Component({
  selector: 'ostrel-slider',
  standalone: false,
  templateUrl: './slider.component.html',
  styleUrl: './slider.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: KvrSliderComponent, multi: true }],
  host: { '(keydown.arrowleft)': 'pressed(-1)', '(keydown.arrowright)': 'pressed(1)' },
  inputs: ['isDisabled'],
})
export class KvrSliderComponent extends FormBoundDirective implements ControlValueAccessor, AfterContentInit, OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private dragging?: Subscription;
  /** What the form or the member has set. */
  private ends?: Ends;
  /** Where a range last came to rest under the member's hand. */
  private rest?: Ends;

  @ViewChild('track', { static: true }) private readonly track!: ElementRef<HTMLElement>;

  /** The scrubber that was held last lies above the other one. */
  protected upmost?: number;
  /** The positions of the ticks, in percent. They are calculated only once. */
  protected steps = [0, 100];

  @Input() min = 0;
  @Input() max = 100;
  @Input({ transform: (step: unknown) => numberAttribute(step, 0) }) step = 0;
  @Input() showTicks = false;
  @Input() theme = 'primary';
  @Input() rangePicker = false;
  /** Dragging one scrubber of a range moves the other one the opposite way. */
  @Input() syncMovement = false;
  @Input() fillLeft = false;
  @Input() fillRight = false;
  @Input() fillLeftClass?: string | string[] | Record<string, unknown>;
  @Input() fillRightClass?: string | string[] | Record<string, unknown>;

  /** Emits the value, in whole hundredths, when the member lets go. */
  @Output() readonly mouseUp = new EventEmitter<number | KvrSliderRange>();

  ngAfterContentInit(): void {
    if (!this.showTicks || !(this.step > 0)) return;
    const range = this.max - this.min;
    const count = Math.ceil(range / this.step);
    this.steps = [...Array.from({ length: count }, (_, index) => ((index * this.step) / range) * 100), 100];
  }

  ngOnDestroy(): void {
    this.dragging?.unsubscribe();
  }

  /** The lower and the upper value. A single scrubber has the lower one. */
  private get values(): Ends {
    return this.ends ?? [this.rangePicker ? this.min : clamp(0, this.min, this.max), this.max];
  }

  protected get scrubberLowerPercent(): number {
    return this.percentOf(this.values[0]);
  }

  protected get scrubberUpperPercent(): number {
    return this.percentOf(this.values[1]);
  }

  protected press(event: MouseEvent | TouchEvent, held: number): void {
    const isOtherButton = 'button' in event && event.button !== 0;
    if (this.isDisabled || isOtherButton || this.dragging?.closed === false) return;
    this.upmost = held;
    this.notifyTouched();
    const start = pointerClientPosition(event).x;
    const value = this.values[held];
    this.dragging = drag(event, 'x')
      .pipe(
        tap(({ x }) => this.dragTo(value + this.distance(x - start), held)),
        takeLast(1),
      )
      .subscribe(() => this.release());
  }

  protected clickSlideBar({ clientX }: MouseEvent): void {
    if (this.isDisabled || this.rangePicker) return;
    this.notifyTouched();
    this.dragTo(this.min + this.distance(clientX - this.track.nativeElement.getBoundingClientRect().left), 0);
    this.release();
  }

  protected pressed(direction: 1 | -1): void {
    if (this.isDisabled || this.rangePicker) return;
    const value = floorToHundredths(this.values[0]) + direction * (this.step || 1);
    this.ends = [clamp(value, this.min, this.max), this.max];
    this.report();
    this.notifyTouched();
    this.release();
  }

  writeValue(value: unknown): void {
    const read = (one: unknown) => clamp(numberAttribute(one, 0), this.min, this.max);
    if (!this.rangePicker) this.ends = [read(value), this.max];
    else if (value == null) this.ends = undefined;
    else if (Array.isArray(value)) {
      this.ends = [read(value[0]), read(value[1])];
      // With both scrubbers at the end of the track, the lower one lies on top, since only it can move away.
      this.upmost = this.ends[0] === this.max ? 0 : 1;
    }
    this.changes.markForCheck();
  }

  private percentOf(value: number): number {
    return ((value - this.min) / (this.max - this.min)) * 100;
  }

  /** Converts a distance along the track into a difference of values. */
  private distance(pixels: number): number {
    return (pixels / this.track.nativeElement.clientWidth) * (this.max - this.min);
  }

  private dragTo(target: number, held: number): void {
    const { values } = this;
    const mirrored = this.syncMovement ? (this.rest ?? [this.min, this.max]) : undefined;
    this.ends = this.rangePicker ? dragEnd(values, held, target, this, mirrored) : [snap(target, this), values[1]];
    if (`${this.ends}` !== `${values}`) this.report();
  }

  private report(): void {
    this.notifyForm(this.rangePicker ? this.values.map(floorToHundredths) : this.values[0]);
    this.changes.markForCheck();
  }

  private release(): void {
    const [lower, upper] = this.values.map(floorToHundredths);
    this.rest = this.values;
    this.mouseUp.emit(this.rangePicker ? { lower, upper, inner: floorToHundredths(upper - lower) } : lower);
  }
}
