import { Directive, ElementRef, inject, NgZone } from '@angular/core';

/**
 * Has the wheel scroll the page over a number field that has the focus: browsers would turn the number instead. They do so only
 * after the event, and not in a read-only field, so the field is one until then.
 */
@Directive({ selector: '[uiSteadyNumber]' })
export class SteadyNumberDirective {
  private readonly field = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    inject(NgZone).runOutsideAngular(() => {
      this.field.addEventListener('wheel', () => this.hold(), { passive: true });
      // A key may come before the next frame.
      this.field.addEventListener('keydown', () => this.release());
    });
  }

  private hold(): void {
    if (!this.field.matches('[type=number]:focus:read-write')) return;
    this.field.setAttribute('readonly', 'wheel');
    // Before the browser paints: a read-only field shows no spin buttons.
    requestAnimationFrame(() => this.release());
  }

  private release(): void {
    // The owner may have made the field read-only meanwhile.
    if (this.field.getAttribute('readonly') === 'wheel') this.field.removeAttribute('readonly');
  }
}
