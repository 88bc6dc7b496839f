import { afterEveryRender, DestroyRef, Directive, ElementRef, inject, signal } from '@angular/core';

/** Fades the lower edge of a list that scrolls, as long as more of it follows. */
@Directive({
  selector: '[uiMoreBelow]',
  host: {
    '[style.mask-image]': "isMore() ? 'linear-gradient(#000 calc(100% - 3rem), transparent)' : null",
    '(scroll)': 'measure()',
  },
})
export class MoreBelowDirective {
  private readonly list = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly isMore = signal(false);

  constructor() {
    // Rows may come late, and a sheet has no height before it opens.
    afterEveryRender({ read: () => this.measure() });
    const observer = new ResizeObserver(() => this.measure());
    observer.observe(this.list);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  protected measure(): void {
    const { scrollHeight, scrollTop, clientHeight } = this.list;
    // The heights are rounded, so a difference of one pixel may be none.
    this.isMore.set(scrollHeight - scrollTop - clientHeight > 1);
  }
}
