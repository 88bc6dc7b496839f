import {
  type AfterContentInit,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  NgZone,
  type OnDestroy,
  ViewChild,
  inject,
} from '@angular/core';
import { Subject, type Subscription, debounceTime, merge } from 'rxjs';
import { resizesOf } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';

/** Cuts a wide row to the narrowest element around it, and scrolls it by arrows. */
@Component({
  selector: 'ostrel-side-scroller, [ostrel-side-scroller]',
  standalone: false,
  templateUrl: './side-scroller.component.html',
  styleUrl: './side-scroller.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'kvr-c-side-scroller kvr-u-position--relative',
    '[style.overflow-x]': 'overflow',
    // Focusing an element by keyboard scrolls the row, too, and changes which arrows are shown.
    '(scroll)': 'changes.markForCheck()',
  },
})
export class KvrSideScrollerComponent implements AfterContentInit, OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  protected readonly changes = inject(ChangeDetectorRef);
  private readonly resized = inject(KvrWindowResizeService).resizeObservable$;
  private readonly mutated = new Subject<void>();
  private readonly observer = new MutationObserver(() => this.mutated.next());
  private measuring?: Subscription;
  private _maxWidth = 0;

  overflow = 'hidden';
  containerWidth = 0;

  @ViewChild('controls', { static: true }) private readonly controls!: ElementRef<HTMLElement>;

  get scrollPosition(): number {
    return this.host.scrollLeft;
  }
  set scrollPosition(offset: number) {
    this.host.scrollLeft = offset;
  }

  get canScrollLeft(): boolean {
    return this.scrollPosition !== 0;
  }

  get canScrollRight(): boolean {
    return this.scrollPosition + this.containerWidth < this._maxWidth;
  }

  get jumpAmount(): number {
    return Math.round(0.2 * this.containerWidth);
  }

  ngAfterContentInit(): void {
    this.zone.runOutsideAngular(() => {
      // Observes the parent, since `resize()` sets the width of the host itself.
      this.measuring = merge(resizesOf(this.host.parentElement ?? this.host, this.resized), this.mutated)
        .pipe(debounceTime(100))
        .subscribe(() => {
          this.resize();
          this.changes.markForCheck();
        });
      this.observer.observe(this.host, { childList: true, characterData: true, subtree: true });
    });
  }

  ngOnDestroy(): void {
    this.observer.disconnect();
    this.measuring?.unsubscribe();
  }

  resize(): void {
    const widths: number[] = [];
    for (let box = this.host.parentElement; box; box = box.parentElement) if (box.clientWidth) widths.push(box.clientWidth);
    this.containerWidth = Math.min(...widths);
    // Set before measuring, since the row's old width and the arrows would count as content.
    this.host.style.width = widths.length ? `${this.containerWidth}px` : '';
    this.controls.nativeElement.hidden = true;
    this._maxWidth = this.host.scrollWidth;
    this.controls.nativeElement.hidden = false;
    this.scrollTo(0);
  }

  /** Scrolls by a number of steps, as far as the row goes. */
  scrollTo(steps: number): void {
    const end = Math.max(0, this._maxWidth - this.containerWidth);
    this.scrollPosition = Math.min(end, Math.max(0, this.scrollPosition + steps * this.jumpAmount));
  }

  scrollLeft(): void {
    this.scrollTo(-1);
  }

  scrollRight(): void {
    this.scrollTo(1);
  }
}
