import { Injectable, type OnDestroy } from '@angular/core';
import { guardTouches } from './touch-guard';

/** The element at the end of the page in which a component set draws its dialogs. It lasts as long as a service needs it. */
export class OverlayPlace {
  container?: HTMLElement;
  readonly backdrop = document.createElement('div');
  private users = 0;

  constructor(private readonly classes: { container: string; backdrop: string; wrapper: string }) {
    this.backdrop.className = classes.backdrop;
  }

  enter({ IOS }: { IOS: boolean }): this {
    this.users++;
    if (this.container) return this;
    this.container = document.body.appendChild(document.createElement('div'));
    this.container.className = this.classes.container;
    if (IOS) guardTouches(this.container, this.classes.wrapper);
    return this;
  }

  leave(): void {
    if (--this.users > 0) return;
    this.container?.remove();
    this.container = undefined;
  }
}

/** Draws elements above the whole page. All services of a component set share one place. */
@Injectable()
export abstract class OverlayService implements OnDestroy {
  protected abstract readonly place: OverlayPlace;
  private backdropShown = false;

  ngOnDestroy(): void {
    this.place.leave();
  }

  attach(element: HTMLElement): void {
    this.place.container?.append(element);
  }

  detach(element: HTMLElement): void {
    if (element.parentElement === this.place.container) element.remove();
  }

  showBackdrop(): void {
    if (this.backdropShown) return;
    this.attach(this.place.backdrop);
    this.backdropShown = true;
  }

  hideBackdrop(): void {
    if (!this.backdropShown) return;
    this.detach(this.place.backdrop);
    this.backdropShown = false;
  }
}
