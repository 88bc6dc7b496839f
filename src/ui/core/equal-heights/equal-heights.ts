import { type Observable, Subject, type Subscription, debounceTime, merge } from 'rxjs';
import { resizesOf } from '../window-events';

/** Up to this width boxes stand below each other, and each keeps its own height. */
const widestStacked = 767;

/** Gives the marked boxes below an element the height of the tallest, and keeps it so while the page changes. */
export class EqualHeights {
  /** Ids of the groups to equalise among themselves, with blanks between. Without any, all marked boxes are one group. */
  groups = '';

  private readonly mutated = new Subject<void>();
  private readonly observer = new MutationObserver(() => this.mutated.next());
  private readonly stopped = new AbortController();
  private changes?: Subscription;
  private firstTime?: ReturnType<typeof setTimeout>;
  private awaitsImages = false;

  /** `names.child` is the attribute that marks a box, `names.done` the class that it gets. */
  constructor(
    private readonly host: HTMLElement,
    private readonly names: { child: string; done: string },
  ) {}

  start(resized: Observable<unknown>): void {
    this.changes = merge(resizesOf(this.host, resized), this.mutated)
      .pipe(debounceTime(100))
      .subscribe(() => this.recalculate());
    this.observer.observe(this.host, { characterData: true, childList: true, subtree: true });
    this.firstTime = setTimeout(() => this.recalculate());
  }

  stop(): void {
    this.changes?.unsubscribe();
    this.observer.disconnect();
    clearTimeout(this.firstTime);
    this.stopped.abort();
  }

  /** Measures once all images have arrived; a call in the meantime measures at once, with what there is. */
  recalculate(): void {
    if (!this.awaitsImages && this.awaitImages()) return;
    for (const group of this.selectors()) {
      const boxes = [...this.host.querySelectorAll<HTMLElement>(group)];
      for (const box of boxes) box.style.height = 'auto';
      const tallest = Math.max(...boxes.map(box => box.offsetHeight));
      for (const box of boxes) {
        if (tallest && window.innerWidth > widestStacked) box.style.height = `${tallest}px`;
        box.classList.add(this.names.done);
      }
    }
  }

  private awaitImages(): boolean {
    let missing = 0;
    const arrived = (): void => {
      if (--missing > 0) return;
      this.recalculate();
      this.awaitsImages = false;
    };
    for (const image of this.host.querySelectorAll('img')) {
      if (image.complete) continue;
      missing++;
      image.addEventListener('load', arrived, { once: true, signal: this.stopped.signal });
    }
    this.awaitsImages = missing > 0;
    return this.awaitsImages;
  }

  private selectors(): string[] {
    const ids = this.groups.split(' ').filter(Boolean);
    return ids.length ? ids.map(id => `[${this.names.child}=${CSS.escape(id)}]`) : [`[${this.names.child}]`];
  }
}
