/*
 * Lets a member set a number, or a pair of numbers, by keyboard or by dragging, and draws the
 * value as CSS transforms along a track. Keys and pointer positions both end in `moveTo`, which
 * stores the value and emits `valueChange` and `input` for every step. `finish` then tells the
 * form and emits `change`, once per key press or drag that changed something. `moveTo` moves the
 * thumb that last took focus, so focus has to be settled before it is called. Values written by
 * the form emit nothing.
 */
import { Directionality } from '@angular/cdk/bidi';
import {
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  HostAttributeToken,
  Input,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
  booleanAttribute,
  inject,
  numberAttribute,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { clamp } from 'es-toolkit';
import type { Subscription } from 'rxjs';
import { drag, FormBoundDirective, isTouchInput, pointerClientPosition, snap } from '~/ui/core';

type Side = 'left' | 'right';
/** One number, or the two ends of a range. */
export type SolvanceSliderValue = number | [number, number];

/**
 * For a range, `value` is the very array that the slider holds, so listeners must not change it in
 * place.
 */
export class SolvanceSliderChange {
  constructor(
    readonly source: SolvanceSliderComponent,
    readonly value: SolvanceSliderValue,
  ) {}
}

/** Steps of the keys that raise (+) or lower (-) the value. */
const keySteps: Record<string, number> = {
  ArrowUp: 1,
  ArrowRight: 1,
  ArrowDown: -1,
  ArrowLeft: -1,
  PageUp: 10,
  PageDown: -10,
  Home: -Infinity,
  End: Infinity,
};

/**
 * A track with a thumb to drag; with two thumbs while its value is a pair. Not `OnPush`, since screens set `vertical`,
 * `tickInterval` and `thumbLabel` on the instance.
 */
@Component({
  selector: 'solvance-slider',
  standalone: false,
  templateUrl: './slider.component.html',
  styleUrl: './slider.component.scss',
  encapsulation: ViewEncapsulation.None,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SolvanceSliderComponent, multi: true }],
  host: {
    class: 'solvance-slider',
    '[tabIndex]': 'disabled ? -1 : tabIndex',
    '[attr.role]': '_isRangeSlider ? "range" : "slider"',
    '[attr.aria-disabled]': 'disabled',
    '[attr.aria-valuemax]': 'max',
    '[attr.aria-valuemin]': 'min',
    '[attr.aria-valuenow]': 'value',
    '[attr.aria-orientation]': 'vertical ? "vertical" : "horizontal"',
    '[class.solvance-slider--disabled]': 'disabled',
    '[class.solvance-slider--has-ticks]': 'tickInterval',
    '[class.solvance-slider--horizontal]': '!vertical',
    '[class.solvance-slider--vertical]': 'vertical',
    '[class.solvance-slider--axis-inverted]': '_invertAxis && !_isRangeSlider',
    '[class.solvance-slider--sliding]': '_isSliding',
    '[class.solvance-slider--sliding-left]': '_isSliding && _currentSliderDir === "left"',
    '[class.solvance-slider--sliding-right]': '_isSliding && _currentSliderDir === "right"',
    '[class.solvance-slider--focused-left]': 'focused && _currentSliderDir === "left"',
    '[class.solvance-slider--focused-right]': 'focused && _currentSliderDir === "right"',
    '[class.solvance-slider--thumb-label-showing]': 'thumbLabel',
    '[class.solvance-slider--min-value]': '_isMinValue',
    '[class.solvance-slider--max-value]': '_isMaxValue',
    '[class.solvance-slider--range]': '_isRangeSlider',
    '(selectstart)': '$event.preventDefault()',
    '(focus)': 'focusThumb("left")',
    '(blur)': 'blurred()',
    '(keydown)': 'pressed($event)',
    '(mousedown)': 'startSliding($event)',
    '(touchstart)': 'startSliding($event)',
  },
})
export class SolvanceSliderComponent extends FormBoundDirective implements ControlValueAccessor, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Without a `Directionality` the text counts as running from left to right.
   */
  private readonly direction = inject(Directionality, { optional: true });
  private readonly changes = inject(ChangeDetectorRef);
  /**
   * The latest drag. Its `closed` flag tells `startSliding` whether that drag is still going on.
   */
  private sliding?: Subscription;

  @ViewChild('sliderWrapper', { static: true }) private readonly sliderWrapper!: ElementRef<HTMLElement>;
  @ViewChild('rightThumbContainer') private readonly rightThumbContainer?: ElementRef<HTMLElement>;

  vertical = false;
  /** Ticks stand this many steps apart. */
  tickInterval = 0;
  thumbLabel = false;

  protected focused = false;
  protected _isSliding = false;
  /**
   * 'left' means the lower end, `ends[0]`, and also the one thumb of a single value. On an
   * inverted axis it need not be on the left.
   */
  protected _currentSliderDir: Side = 'left';

  @Input({ transform: numberAttribute }) min = 0;
  @Input({ transform: numberAttribute }) max = 100;
  @Input({ transform: numberAttribute }) step = 1;
  /** Moving one thumb of a range moves the other along. */
  @Input({ transform: booleanAttribute }) syncMovement = false;
  /**
   * The kind of value picks the mode: 30 gives one thumb, [20, 60] gives two.
   */
  @Input() value: SolvanceSliderValue = 0;
  /**
   * Starts from the plain `tabindex` attribute of the host; a missing or non-numeric one gives 0.
   */
  @Input({ transform: (value: unknown) => numberAttribute(value, 0) }) tabIndex = numberAttribute(
    inject(new HostAttributeToken('tabindex'), { optional: true }),
    0,
  );

  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.isDisabled;
  }
  /**
   * Takes the same way as a form that disables its control, so both end up in one state.
   */
  set disabled(disabled: boolean) {
    this.setDisabledState(disabled);
  }

  /** The member has finished a change. */
  @Output() readonly change = new EventEmitter<SolvanceSliderChange>();
  /** The member is changing the value. */
  @Output() readonly input = new EventEmitter<SolvanceSliderChange>();
  @Output() readonly valueChange = new EventEmitter<SolvanceSliderValue>();

  ngOnDestroy(): void {
    // Unsubscribing does not run the `complete` handler, so a slider removed in mid-drag emits no
    // `change`.
    this.sliding?.unsubscribe();
  }

  protected get _isRangeSlider(): boolean {
    return Array.isArray(this.value);
  }

  /** The lowest value stands at the bottom, or at the right where text runs that way. */
  protected get _invertAxis(): boolean {
    return this.vertical || this.direction?.value === 'rtl';
  }

  /** The ends of a range; the one value of a single thumb counts as both. */
  private get ends(): [number, number] {
    return Array.isArray(this.value) ? this.value : [this.value, this.value];
  }

  protected get _isMinValue(): boolean {
    return this.ends[0] <= this.min;
  }

  protected get _isMaxValue(): boolean {
    return this.ends[1] >= this.max;
  }

  protected get displayValueLeft(): string {
    return `${this.ends[0]}`;
  }

  protected get displayValueRight(): string {
    return `${this.ends[1]}`;
  }

  /** Where a value stands on the track, from 0 at its left or top end to 1. */
  private place(value: number): number {
    // With min 0 and max 200, the value 50 stands at 0.25, or at 0.75 on an inverted axis. Values
    // outside the limits stand at the nearer end, and an empty span gives 0 instead of a division
    // by zero.
    const share = this.max > this.min ? (clamp(value, this.min, this.max) - this.min) / (this.max - this.min) : 0;
    return this._invertAxis ? 1 - share : share;
  }

  /** Where the fill begins and ends. */
  private get fill(): [number, number] {
    const [low, high] = this.ends;
    // A single thumb fills from the minimum. On an inverted axis the places come out in falling
    // order, so 30 of 100 gives 1 and 0.7, which the next line sorts to [0.7, 1].
    const places = [this.place(this._isRangeSlider ? low : this.min), this.place(high)];
    return [Math.min(...places), Math.max(...places)];
  }

  private part(from: number, to: number): { transform: string } {
    const axis = this.vertical ? 'Y' : 'X';
    // From 0.25 to 0.75 gives `translateX(25%) scaleX(0.5)`. The shift has to come first, or it
    // would be scaled as well.
    return { transform: `translate${axis}(${from * 100}%) scale${axis}(${to - from})` };
  }

  protected get _trackFillStyles(): { transform: string } {
    return this.part(...this.fill);
  }

  protected get _trackBackgroundStylesLeft(): { transform: string } {
    return this.part(0, this.fill[0]);
  }

  protected get _trackBackgroundStylesRight(): { transform: string } {
    // A single 30 of 100 leaves 0.3 to 1 free, or 0 to 0.7 when inverted. For the range [20, 60]
    // this part runs from 0.6 to 1.
    const [from, to] = this.fill;
    // With one thumb there is one part, on the side that the fill leaves free.
    return from > 0 && !this._isRangeSlider ? this.part(0, from) : this.part(to, 1);
  }

  private thumb(value: number): { transform: string } {
    // The shift is counted back from the far end: place 1 gives 0%, place 0.25 gives -75%.
    return { transform: `translate${this.vertical ? 'Y' : 'X'}(${(this.place(value) - 1) * 100}%)` };
  }

  protected get _thumbContainerStylesLeft(): { transform: string } {
    return this.thumb(this.ends[0]);
  }

  protected get _thumbContainerStylesRight(): { transform: string } {
    return this.thumb(this.ends[1]);
  }

  protected get _ticksContainerStyles(): { display: string } | null {
    return this.tickInterval ? null : { display: 'none' };
  }

  protected get _ticksStyles(): { backgroundSize: string } {
    // A tick every 10 steps of 5 on a track from 0 to 200 gives 25% of its length.
    const distance = `${((this.tickInterval * this.step) / (this.max - this.min)) * 100}%`;
    return { backgroundSize: this.vertical ? `100% ${distance}` : `${distance} 100%` };
  }

  protected focusThumb(side: Side): void {
    if (this.disabled) return;
    this.focused = true;
    // Nothing else in this class changes the side, so keys and drags depend on this running when a
    // thumb takes focus.
    this._currentSliderDir = side;
  }

  protected blurred(): void {
    this.focused = false;
    this.notifyTouched();
  }

  protected pressed(event: KeyboardEvent): void {
    const steps = keySteps[event.key];
    // Other keys have no entry and return here, before `preventDefault`, so Tab and browser
    // shortcuts keep working.
    if (!steps || this.disabled || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    // Where text runs from right to left, ArrowLeft raises the value and ArrowRight lowers it; up
    // and down stay as they are.
    const turned = event.key.startsWith('Arrow') && this.direction?.value === 'rtl' && /Left|Right/.test(event.key);
    const current = this.ends[this._currentSliderDir === 'left' ? 0 : 1];
    // From 20 with step 5, PageUp aims at 70. A step of 0 or NaN counts as 1. End aims at
    // Infinity, which `moveTo` turns into the maximum.
    if (this.moveTo(current + (turned ? -steps : steps) * (this.step || 1))) this.finish();
  }

  protected startSliding(event: MouseEvent | TouchEvent): void {
    // A second press during a drag is ignored, and so are mouse buttons other than the main one.
    // Touch events have no `button`.
    if (this.disabled || this.sliding?.closed === false || ('button' in event && event.button !== 0)) return;
    const [low, high] = this.ends;
    const start = this.valueAt(pointerClientPosition(event));
    // The nearer thumb is taken, and the right one on a tie: 40 on [20, 60] moves the right. When
    // both stand at 20, a press above takes the right and one at or below the left, so they can
    // part either way.
    const side = this._isRangeSlider && Math.abs(start - high) <= Math.abs(start - low) && start > low ? 'right' : 'left';
    // Gathers over the whole drag whether any step changed the value.
    let moved = false;
    if (!isTouchInput(event)) {
      // The browser would focus the element around the thumb, and select text.
      event.preventDefault();
      // Has to come before `moveTo`, since the focus it sets decides which thumb moves.
      this.hold(side);
      moved = this.moveTo(start);
    }
    this.sliding = drag(event, this.vertical ? 'y' : 'x').subscribe({
      next: point => {
        // A touch has moved nothing so far; its first drag point takes hold of the thumb here.
        if (!this._isSliding) this.hold(side);
        // `moveTo` must stand first, or `||` would skip it as soon as `moved` is true.
        moved = this.moveTo(this.valueAt(point)) || moved;
      },
      complete: () => {
        this._isSliding = false;
        if (moved) this.finish();
      },
    });
  }

  private hold(side: Side): void {
    // A single thumb and the lower end of a range are focused through the host element itself.
    (side === 'right' ? this.rightThumbContainer?.nativeElement : this.element)?.focus();
    this._isSliding = true;
  }

  private valueAt({ x, y }: { x: number; y: number }): number {
    // Measured anew for each point, so the track may shift during a drag.
    const track = this.sliderWrapper.nativeElement.getBoundingClientRect();
    const place = this.vertical ? (y - track.top) / track.height : (x - track.left) / track.width;
    // On a track 200 wide that begins at x 100, x 150 lies at 0.25: 25 of 0 to 100, or 75 when
    // inverted. A pointer beyond the track gives a value outside the limits, which is left to
    // `moveTo`.
    return this.min + (this._invertAxis ? 1 - place : place) * (this.max - this.min);
  }

  /** Moves the current thumb, and tells whether the value has changed. */
  private moveTo(target: number): boolean {
    const [low, high] = this.ends;
    // The end of the track can be reached, also where it lies off the steps.
    const moved = target >= this.max ? this.max : snap(target, this);
    let value: SolvanceSliderValue = moved;
    if (this._isRangeSlider) {
      const left = this._currentSliderDir === 'left';
      if (this.syncMovement) {
        // The shift is limited so that neither end leaves the track and the gap stays. With [20,
        // 60] on 0 to 100, pulling the left thumb to 90 asks for 70 but gets 40: [60, 100].
        const distance = clamp(moved - (left ? low : high), this.min - low, this.max - high);
        value = [low + distance, high + distance];
      } else {
        // A thumb stops at the other one instead of crossing it: the left of [20, 60] pulled to 80
        // gives [60, 60].
        value = left ? [Math.min(moved, high), high] : [low, Math.max(moved, low)];
      }
    }
    // Compared as text, because a range is a new array each time and `===` would always see a
    // change.
    if (`${value}` === `${this.value}`) return false;
    // Stored before the events go out, so a listener that reads the slider finds the new value.
    this.value = value;
    this.valueChange.emit(value);
    this.input.emit(new SolvanceSliderChange(this, value));
    return true;
  }

  private finish(): void {
    // The form hears of a drag here, at its end, and before the listeners of `change` do.
    this.notifyForm(this.value);
    this.change.emit(new SolvanceSliderChange(this, this.value));
  }

  writeValue(value: SolvanceSliderValue | null): void {
    // A range that is reset keeps its two thumbs.
    this.value = value ?? (this._isRangeSlider ? [this.min, this.max] : this.min);
    // The form writes from outside the template, so the view has to be marked for parents that are
    // `OnPush`.
    this.changes.markForCheck();
  }
}
