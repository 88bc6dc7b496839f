/*
 * Puts a circle where a click landed, lets it grow and fade, and removes it again. Several clicks
 * in a row have a circle each.
 */
import { Directive, ElementRef, NgZone, inject } from '@angular/core';

/** Draws a circle that spreads over its element from where it was clicked. */
@Directive({
  selector: '[ostrel-ripple]',
  standalone: false,
  host: { class: 'waves-effect waves-light', '(click)': 'doRipple($event)' },
})
export class KvrRippleDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);

  protected doRipple({ clientX, clientY }: MouseEvent): void {
    const box = this.host.getBoundingClientRect();
    const circle = document.createElement('span');
    circle.className = 'waves-ripple';
    circle.style.left = `${clientX - box.left}px`;
    circle.style.top = `${clientY - box.top}px`;
    this.host.append(circle);
    // For a box of 30 by 40 the diagonal is 50 and the scale 100.
    const reach = 2 * Math.hypot(box.width, box.height);
    const frames = [
      { transform: 'scale(0)', opacity: 1 },
      { transform: `scale(${reach})`, opacity: 0 },
    ];
    // Outside the zone the end of the animation triggers no change detection. `finally` removes
    // the circle even if the animation is cancelled.
    this.zone.runOutsideAngular(() => circle.animate(frames, 750).finished.finally(() => circle.remove()));
  }
}
