import { Directive, ElementRef, inject, Input, NgZone, type OnDestroy, type OnInit, SecurityContext } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import type { Observable } from 'rxjs';
import { placeTooltip } from './place-tooltip';

/**
 * A text bubble beside its host, while the pointer rests there or the owner says so. Each component set has its own names
 * for the classes and inputs.
 */
@Directive()
export abstract class TooltipDirective implements OnInit, OnDestroy {
  /** `block` is the class of the bubble, and the beginning of all others. */
  protected abstract readonly names: { block: string; transition: string; size: string };
  protected abstract readonly resized$: Observable<unknown>;

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly sanitizer = inject(DomSanitizer);
  private readonly zone = inject(NgZone);
  private readonly destroyed = new AbortController();

  /** May hold HTML. */
  abstract text?: string | null;
  abstract position: string;
  /** In milliseconds. */
  abstract delay: number | string;
  /** When true, only `trigger` can show the bubble. */
  disabled = false;

  @Input() transition = 'fade-in';
  @Input() tooltipSize?: string;
  @Input() zIndex?: number | string;
  @Input() disableMouseover?: boolean;

  /** Shows or hides the bubble from code. While it is true, the pointer does nothing. */
  @Input() set trigger(shown: boolean | undefined) {
    if (shown) this.scheduleShow();
    else this.hide();
    this.hasTrigger = !!shown;
  }

  private hasTrigger = false;
  private tooltip?: { bubble: HTMLElement; arrow: HTMLElement };
  private pending?: ReturnType<typeof setTimeout>;

  ngOnInit(): void {
    this.host.classList.add(`${this.names.block}--host`);
    const { signal } = this.destroyed;
    // Outside Angular's zone: the bubble is no part of a template, so mouse and touch events need no change detection.
    this.zone.runOutsideAngular(() => {
      this.host.addEventListener('mouseenter', () => this.onMouseEnter(), { signal });
      this.host.addEventListener('mouseleave', () => this.onMouseLeave(), { signal });
      document.addEventListener('touchstart', event => this.outsideDocTouch(event), { signal, passive: true });
      const resizes = this.resized$.subscribe(() => this.show(true));
      signal.addEventListener('abort', () => resizes.unsubscribe());
    });
  }

  ngOnDestroy(): void {
    this.destroyed.abort();
    this.cancel();
  }

  onMouseEnter(): void {
    if (!this.disabled && !this.triggerAndDisableCheck()) this.scheduleShow();
  }

  onMouseLeave(): void {
    if (!this.triggerAndDisableCheck()) this.hide();
  }

  /** A touch of the host shows the bubble, and one elsewhere hides it. */
  outsideDocTouch({ target }: Event): void {
    if (this.host.contains(target as Node)) this.onMouseEnter();
    else this.cancel();
  }

  /** With `reposition`, only moves a bubble that is there. */
  show(reposition = false): void {
    if (reposition && !this.tooltip) return;
    this.pending = undefined;
    const { bubble, arrow } = this.create();
    bubble.style.display = 'block';
    const place = placeTooltip(this.position, {
      host: this.host.getBoundingClientRect(),
      body: document.body.getBoundingClientRect(),
      bubble: { width: bubble.offsetWidth, height: bubble.offsetHeight },
      windowHeight: window.innerHeight,
      pageHeight: document.documentElement.scrollHeight,
    });
    const { left, top, transform } = place;
    Object.assign(bubble.style, { left: `${left}px`, top: `${top}px`, transform, zIndex: this.zIndex ?? '' });
    Object.assign(arrow.style, { left: '', top: '' });
    for (const [edge, offset] of Object.entries(place.arrow)) arrow.style.setProperty(edge, `${offset}px`);
    this.setClasses(bubble, place.side);
  }

  remove(): void {
    this.tooltip?.bubble.remove();
    this.tooltip = undefined;
  }

  /** Whether the pointer is to be ignored. */
  triggerAndDisableCheck(): boolean {
    return this.hasTrigger || !!this.disableMouseover;
  }

  /** Puts the bubble into the page, still invisible, unless it is there. */
  create(): { bubble: HTMLElement; arrow: HTMLElement } {
    if (this.tooltip) return this.tooltip;
    const bubble = document.createElement('div');
    this.setClasses(bubble, this.position);
    const arrow = bubble.appendChild(document.createElement('div'));
    arrow.className = `${this.names.block}__arrow`;
    const text = bubble.appendChild(document.createElement('div'));
    text.className = `${this.names.block}-text`;
    text.innerHTML = this.sanitizer.sanitize(SecurityContext.HTML, this.text ?? '') ?? '';
    document.body.append(bubble);
    return (this.tooltip = { bubble, arrow });
  }

  private setClasses(bubble: HTMLElement, side: string): void {
    const { block, transition, size } = this.names;
    bubble.className = `${block} ${block}__${side} ${block}--${this.tooltipSize || size} ${transition}--${this.transition}`;
  }

  private scheduleShow(): void {
    document.body.classList.add(`${this.names.block}--scroll-anchor`);
    clearTimeout(this.pending);
    this.pending = this.zone.runOutsideAngular(() => setTimeout(() => this.show(), Number(this.delay)));
  }

  private hide(): void {
    document.body.classList.remove(`${this.names.block}--scroll-anchor`);
    this.cancel();
  }

  private cancel(): void {
    clearTimeout(this.pending);
    this.remove();
  }
}
