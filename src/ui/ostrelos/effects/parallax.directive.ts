import {
  Directive,
  ElementRef,
  Input,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  type SimpleChanges,
  inject,
} from '@angular/core';
import type { Subscription } from 'rxjs';
import { resizesOf } from '~/ui/core';
import { KvrWindowResizeService, KvrWindowScrollService } from '../foundation';

/** The background still moves while the hero is up to this many pixels outside the window. */
const margin = 25;

/** Moves the background of a hero slower than the page scrolls. */
@Directive({
  selector: '[ostrelParallax]',
  exportAs: 'ostrel-parallax',
  standalone: false,
  host: { class: 'kvr-c-parallax' },
})
export class KvrParallaxDirective implements OnInit, OnChanges, OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly scrolled = inject(KvrWindowScrollService).scrollObservable$;
  private readonly resized = inject(KvrWindowResizeService).resizeObservable$;
  private scrolling?: Subscription;
  private fitting?: Subscription;
  private picture?: HTMLImageElement;
  /** How much higher the background is than the hero. */
  private extra = 0;
  /** The distance from the top of the page to the hero's lower edge, for a hero that begins on the first screen. */
  private scrollSpace?: number;

  @Input() heightMultiplier = 0.3;
  @Input() backgroundUrl?: string;

  ngOnInit(): void {
    this.scrolling = this.scrolled.subscribe(() => this.move());
  }

  ngOnChanges({ backgroundUrl }: SimpleChanges): void {
    if (backgroundUrl) this.load();
  }

  ngOnDestroy(): void {
    this.scrolling?.unsubscribe();
    this.forgetPicture();
  }

  private load(): void {
    this.forgetPicture();
    if (!this.backgroundUrl) return;
    this.picture = new Image();
    this.picture.onload = () => (this.fitting = resizesOf(this.host, this.resized).subscribe(() => this.fit()));
    this.picture.src = this.backgroundUrl;
  }

  private forgetPicture(): void {
    this.fitting?.unsubscribe();
    if (this.picture) this.picture.onload = null;
  }

  private get background(): HTMLElement | null {
    return this.host.querySelector('.kvr-c-hero__background');
  }

  private fit(): void {
    const height = this.host.offsetHeight;
    this.extra = height * this.heightMultiplier;
    Object.assign(this.background?.style ?? {}, { bottom: '0', top: 'auto', height: `${height + this.extra}px` });
    this.move();
  }

  private move(): void {
    const { top, bottom, height } = this.host.getBoundingClientRect();
    if (!this.extra || top - margin >= window.innerHeight || bottom <= -margin) return;
    const topOfPage = top + window.scrollY;
    if (topOfPage < window.innerHeight) this.scrollSpace = topOfPage + height;
    if (this.scrollSpace === undefined || !this.background) return;
    const share = (this.scrollSpace - bottom) / this.scrollSpace;
    this.background.style.transform = `translateY(${this.extra * share}px)`;
  }
}
