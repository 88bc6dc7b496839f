import type { Renderer2 } from '@angular/core';
import { animationFrameScheduler, delay, finalize, fromEvent, merge, share, type Subscription } from 'rxjs';

export interface KvrStickyOptions {
  /** The reference element: its position decides whether the other one sticks. */
  refFactory: () => Element;
  /** The element that sticks. It may be gone when the last subscription ends. */
  stickyFactory: () => Element | undefined;
  /** The element that the sticky one stays within, if not the reference element. */
  containerFactory?: () => Element;
  /** The table body whose first row gives the header cells of the sticky element their widths. */
  tbodyFactory?: () => HTMLTableSectionElement | undefined;
  /** Makes the sticky element as wide as the reference element. */
  syncWidth?: boolean;
  display?: string;
}

type Styles = Record<string, string>;

const pinned = 'kvr-u-sticky';

/**
 * Keeps an element at the top of the window while its reference element scrolls past, and leaves it at the reference's end. It
 * follows the page while there are subscribers. Subscribe outside Angular's zone, or each scroll event triggers change detection.
 */
export class KvrStickyHelper {
  /** The styles that were set last; undefined before the first time. */
  private styles?: Styles;
  private readonly moves = merge(fromEvent(window, 'scroll'), fromEvent(window, 'resize')).pipe(
    delay(0, animationFrameScheduler),
    finalize(() => this.styles && this.clear()),
    share(),
  );

  constructor(
    private readonly renderer: Renderer2,
    private readonly options: KvrStickyOptions,
  ) {}

  subscribe(): Subscription {
    return this.moves.subscribe(() => {
      const styles = this.place();
      if (JSON.stringify(styles) !== JSON.stringify(this.styles)) this.apply(styles);
    });
  }

  refreshPosition(): void {
    this.apply(this.place());
  }

  /** Makes the header's columns as wide as those of the body. */
  applyTableHeadWidths(): void {
    const measured = [...(this.options.tbodyFactory?.()?.rows[0]?.children ?? [])].map(
      cell => cell.getBoundingClientRect().width,
    );
    const header = this.options.stickyFactory()?.querySelector('.kvr-u-table__header-container');
    measured.forEach((width, index) => {
      if (header?.children[index]) this.renderer.setStyle(header.children[index], 'width', `${width}px`);
    });
  }

  private place(): Styles {
    const { refFactory, containerFactory, syncWidth, display = 'inline-block' } = this.options;
    const element = this.options.stickyFactory()!;
    const reference = refFactory().getBoundingClientRect();
    const container = containerFactory?.().getBoundingClientRect();
    const { height } = element.getBoundingClientRect();
    const width: Styles = syncWidth ? { width: `${reference.width}px` } : {};

    const isTooHigh = container && height > container.height;
    if (isTooHigh || reference.top >= 0) {
      this.renderer.removeClass(element, pinned);
      return isTooHigh ? width : { display, ...width };
    }
    if (height < (container ?? reference).bottom) {
      this.renderer.addClass(element, pinned);
      return { display, position: 'fixed', top: '0', ...width };
    }
    return { display, position: 'absolute', bottom: '0', ...(container ? {} : { top: 'inherit' }), ...width };
  }

  private apply(styles: Styles): void {
    const element = this.options.stickyFactory()!;
    for (const name of Object.keys(this.styles ?? {})) this.renderer.removeStyle(element, name);
    for (const [name, value] of Object.entries(styles)) this.renderer.setStyle(element, name, value);
    this.styles = styles;
    if (this.options.tbodyFactory) this.applyTableHeadWidths();
  }

  private clear(): void {
    const element = this.options.stickyFactory();
    if (!element) return;
    this.apply({});
    this.renderer.removeClass(element, pinned);
  }
}
