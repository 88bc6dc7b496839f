import { Directive, ElementRef, EventEmitter, inject, Input, NgZone, Output, type OnDestroy, type OnInit } from '@angular/core';
import { drag } from 'trdx-ostrelos-ui-widget-core';
import { debounceTime, fromEvent, startWith, Subscription, take, takeUntil } from 'rxjs';

/** A row of slides that comes to rest on one of them. Touches scroll it natively; this adds dragging by mouse, and `go`. */
@Directive({
  selector: '[mpSlider]',
  exportAs: 'mpSlider',
  standalone: false,
  host: { '(mousedown)': 'grab($event)', '(dragstart)': '$event.preventDefault()' },
})
export class SliderDirective implements OnInit, OnDestroy {
  private readonly track = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly listeners = new Subscription();
  private dragged = false;

  @Input() draggable = true;

  /** The slide in the middle, counted from 0. */
  active = 0;
  @Output() readonly activeChange = new EventEmitter<number>();

  /** The distance from one slide to the next, in pixels. */
  private get step(): number {
    const [first, second] = Array.from(this.track.children, slide => (slide as HTMLElement).offsetLeft);
    return second - first || Infinity;
  }

  ngOnInit(): void {
    this.zone.runOutsideAngular(() => {
      this.listeners.add(fromEvent(this.track, 'scroll').subscribe(() => this.follow()));
      // A drag ends with a click on whatever lies under the mouse, which must do nothing.
      const clicks$ = fromEvent(this.track, 'click', { capture: true });
      this.listeners.add(clicks$.subscribe(click => this.dragged && this.ignore(click)));
    });
  }

  ngOnDestroy(): void {
    this.listeners.unsubscribe();
  }

  go(slide: number): void {
    this.track.scrollTo({ left: slide * this.step, behavior: 'smooth' });
  }

  protected grab(press: MouseEvent): void {
    this.hold(false);
    const field = (press.target as Element).closest('input, textarea, select');
    if (!this.draggable || press.button !== 0 || field) return;
    const from = this.track.scrollLeft;
    const way$ = drag(press, 'x');
    this.zone.runOutsideAngular(() =>
      way$.subscribe({
        next: ({ x }) => {
          const way = press.clientX - x;
          if (Math.abs(way) > 4) this.hold(true);
          if (this.dragged) this.track.scrollLeft = from + way;
        },
        complete: () => {
          if (!this.dragged) return;
          // A third of the way is enough to turn to the next slide.
          const { scrollLeft } = this.track;
          this.go(Math.round(scrollLeft / this.step + Math.sign(scrollLeft - from) / 6));
          // The click of this drag follows at once. Later clicks are meant.
          setTimeout(() => (this.dragged = false));
          // Waits for a pause in scrolling: "scrollend" never fires for a row that is already in place.
          fromEvent(this.track, 'scroll')
            .pipe(startWith(undefined), debounceTime(150), take(1), takeUntil(fromEvent(this.track, 'mousedown')))
            .subscribe(() => this.track.classList.remove('carousel-widget__track--held'));
        },
      }),
    );
  }

  private ignore(click: Event): void {
    click.stopPropagation();
    // Otherwise a link would still be followed.
    click.preventDefault();
  }

  /** Switches off scroll snapping while the row is dragged. */
  private hold(dragged: boolean): void {
    this.dragged = dragged;
    this.track.classList.toggle('carousel-widget__track--held', dragged);
  }

  private follow(): void {
    const active = Math.round(this.track.scrollLeft / this.step);
    if (active === this.active) return;
    this.active = active;
    this.zone.run(() => this.activeChange.emit(active));
  }
}
