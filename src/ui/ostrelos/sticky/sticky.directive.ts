import { type AfterViewInit, Directive, ElementRef, inject, NgZone, type OnDestroy, Renderer2 } from '@angular/core';
import type { Subscription } from 'rxjs';
import { KvrStickyHelper } from './sticky-helper';

/** Keeps its element at the top of the window while the parent's content scrolls past. */
@Directive({ selector: '[ostrel-sticky]', exportAs: 'ostrelSticky', standalone: false })
export class KvrStickyDirective implements AfterViewInit, OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly renderer = inject(Renderer2);
  private readonly zone = inject(NgZone);
  /** Marks the place of the element in the page while the element itself sticks to the window. */
  private readonly marker: HTMLElement = this.renderer.createElement('div');
  private readonly helper = new KvrStickyHelper(this.renderer, {
    refFactory: () => this.marker,
    stickyFactory: () => this.host,
    containerFactory: () => this.marker.parentElement!,
  });
  private following?: Subscription;

  ngAfterViewInit(): void {
    this.renderer.insertBefore(this.host.parentElement, this.marker, this.host);
    this.following = this.zone.runOutsideAngular(() => this.helper.subscribe());
    this.refreshPosition();
  }

  ngOnDestroy(): void {
    this.following?.unsubscribe();
    this.marker.remove();
  }

  /** For hosts whose layout has changed without a scroll. */
  refreshPosition(): void {
    this.helper.refreshPosition();
  }
}
