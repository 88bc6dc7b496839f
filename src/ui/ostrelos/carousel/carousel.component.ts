import {
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ContentChildren,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  NgZone,
  type OnChanges,
  type OnDestroy,
  Output,
  type QueryList,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { fromEvent, merge, Subscription, take } from 'rxjs';
import { type CarouselSize, nextStart, pageStarts, previousStart } from './carousel-pages';
import { KvrCarouselSlideComponent } from './carousel-slide.component';

/** An endless row of slides. No slide is copied: after each move, they change places by their CSS `order`. */
@Component({
  selector: 'ostrel-carousel',
  standalone: false,
  templateUrl: './carousel.component.html',
  styleUrl: './carousel.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCarouselComponent implements OnChanges, AfterViewInit, OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);

  /** Seconds between automatic moves. */
  @Input() slideDuration = 5;
  @Input({ transform: booleanAttribute }) disableAutoRotate = false;
  @Input() slidesVisible = 1;
  /** Slides that one press moves, never more than are seen. */
  @Input() stepSize = 1;
  @Input({ transform: booleanAttribute }) disableDrag = false;
  /** Every slide is as high as the highest. */
  @Input({ transform: booleanAttribute }) enableFixedHeight = false;
  /** The carousel is as high as the slides in view. */
  @Input({ transform: booleanAttribute }) autoSlideHeight = false;
  /** Has no effect: a new window width never changes the position. Existing callers still set it. */
  @Input() manualControl = false;
  @Input({ transform: booleanAttribute }) showDots = true;
  @Input({ transform: booleanAttribute }) showArrows = true;
  @Input() previousIcon = 'keyboard_arrow_left';
  @Input() nextIcon = 'keyboard_arrow_right';
  @Input() previousIconSize = 'xxlg';
  @Input() nextIconSize = 'xxlg';
  @Input() previousIconAltText = 'Previous Slide';
  @Input() nextIconAltText = 'Next Slide';
  /** The arrows at the sides of the slides. */
  @Input({ transform: booleanAttribute }) showInnerArrows = true;
  @Input({ transform: booleanAttribute }) innerArrowsOutside = false;
  @Input() previousInnerIcon = 'keyboard_arrow_left';
  @Input() nextInnerIcon = 'keyboard_arrow_right';
  @Input() previousInnerIconSize = 'xxlg';
  @Input() nextInnerIconSize = 'xxlg';
  @Input() previousInnerIconAltText = 'Previous Slide';
  @Input() nextInnerIconAltText = 'Next Slide';

  @Input() set changeWithStepOffset(offset: boolean) {
    if (!offset) console.warn('WARNING: [changeWithStepOffset] input is now deprecated and should always be true.');
  }
  get changeWithStepOffset(): boolean {
    return true;
  }

  @Output() readonly onInit = new EventEmitter<void>();
  @Output() readonly onChangeStart = new EventEmitter<void>();
  /** The index of the first slide in view. */
  @Output() readonly onChange = new EventEmitter<number>();

  @ContentChildren(KvrCarouselSlideComponent) private readonly slides!: QueryList<KvrCarouselSlideComponent>;
  @ViewChild('track', { static: true }) private readonly track!: ElementRef<HTMLElement>;
  @ViewChild('slideBox', { static: true }) private readonly slideBox!: ElementRef<HTMLElement>;

  private first = 0;
  private moving?: Animation;
  private rotation?: ReturnType<typeof setInterval>;
  private starting?: ReturnType<typeof setTimeout>;
  private swiping = Subscription.EMPTY;

  ngOnChanges(): void {
    if (!this.slides) return;
    this.settle();
    this.rotate();
  }

  ngAfterViewInit(): void {
    this.settle();
    this.slides.changes.subscribe(() => this.render());
    this.starting = setTimeout(() => {
      this.rotate();
      this.onInit.emit();
    });
  }

  ngOnDestroy(): void {
    clearTimeout(this.starting);
    clearInterval(this.rotation);
    this.swiping.unsubscribe();
    this.moving?.cancel();
  }

  protected get pages(): number[] {
    return pageStarts(this.size);
  }

  protected get activePage(): number {
    return Math.ceil(this.first / this.size.step);
  }

  /** The offset, in per cent, that centres the slides where there are fewer than fit. */
  protected get slideTrackBalance(): number {
    return Math.max(0, (this.slidesVisible - this.slides.length) / 2) * (100 / this.slidesVisible);
  }

  /** `event` is the click on an arrow, which restarts the timer of the automatic moves. */
  nextSlide(event?: Event): void {
    const to = nextStart(this.first, this.size);
    this.move(to, to > this.first ? to - this.first : this.slidesVisible);
    if (event) this.rotate();
  }

  prevSlide(event?: Event): void {
    const to = previousStart(this.first, this.size);
    this.move(to, to < this.first ? to - this.first : -this.slidesVisible);
    if (event) this.rotate();
  }

  /** Goes to the page that begins with the given slide. */
  goSlide(start: number): void {
    this.move(start, start - this.first);
    this.rotate();
  }

  /** Puts the slides in order again after a change that the carousel can't detect. */
  render(): void {
    this.settle();
    this.changes.markForCheck();
  }

  /** There are no heights to calculate: CSS adapts them to the slides. */
  recalculateHeights(): void {
    this.render();
  }

  protected swipe(start: PointerEvent): void {
    if (this.disableDrag || !start.isPrimary || start.button !== 0) return;
    clearInterval(this.rotation);
    this.swiping.unsubscribe();
    // The pointer may be released anywhere on the page. `pointercancel` means that the finger scrolls the page.
    this.swiping = merge(fromEvent<PointerEvent>(document, 'pointerup'), fromEvent<PointerEvent>(document, 'pointercancel'))
      .pipe(take(1))
      .subscribe(end => {
        this.rotate();
        const [x, y] = [end.clientX - start.clientX, end.clientY - start.clientY];
        if (end.type === 'pointercancel' || Math.abs(x) <= 30 || Math.abs(x) <= Math.abs(3 * y)) return;
        skipClick();
        if (x > 0) this.prevSlide();
        else this.nextSlide();
      });
  }

  private get size(): CarouselSize {
    const { slidesVisible: visible, stepSize } = this;
    return { count: this.slides.length, visible, step: Math.min(stepSize, visible) };
  }

  /** Moves the row by a number of slides, forward or back, after which `to` comes first. */
  private move(to: number, by: number): void {
    const track = this.track.nativeElement;
    if (this.moving || to === this.first || !track.offsetWidth) return;
    this.onChangeStart.emit();
    const from = this.first;
    this.first = to;
    // During the animation, the row begins with the slides that leave the view (forward) or enter it (back).
    this.arrange(by > 0 ? from : to);
    // In per cent, so that the animation still ends in the right place if the window's width changes.
    const away = { transform: `translateX(${(-100 * Math.abs(by)) / this.slidesVisible}%)` };
    const here = { transform: 'translateX(0)' };
    this.moving = track.animate(by > 0 ? [here, away] : [away, here], { duration: 150, easing: 'ease-in-out' });
    this.moving.onfinish = () => {
      this.moving = undefined;
      this.arrange(this.first);
    };
    this.changes.markForCheck();
    this.onChange.emit(to);
  }

  /** Ends a running animation and puts the slides where they belong, without a new one. */
  private settle(): void {
    this.moving?.cancel();
    this.moving = undefined;
    this.first = Math.min(this.first, this.pages.at(-1) ?? 0);
    this.arrange(this.first);
  }

  private arrange(start: number): void {
    const { count, visible } = this.size;
    this.slides.forEach(({ element }, index) => {
      element.style.order = `${(index - start + count) % count}`;
      // Slides out of view must not take the focus: the browser would scroll the row to them.
      element.inert = index < this.first || index >= this.first + visible;
    });
  }

  private rotate(): void {
    clearInterval(this.rotation);
    if (this.disableAutoRotate) return;
    this.rotation = this.zone.runOutsideAngular(() =>
      setInterval(() => {
        // While the focus is in a slide, the automatic moves pause: the focused link or field would disappear.
        if (this.slideBox.nativeElement.contains(document.activeElement)) return;
        this.zone.run(() => this.nextSlide());
      }, this.slideDuration * 1000),
    );
  }
}

/** Swallows the click that a browser sends where a mouse swipe starts and ends on the same link. */
function skipClick(): void {
  const skip = (click: Event) => {
    click.preventDefault();
    click.stopPropagation();
  };
  document.addEventListener('click', skip, true);
  setTimeout(() => document.removeEventListener('click', skip, true));
}
