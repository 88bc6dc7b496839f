import { Directive, ElementRef, inject } from '@angular/core';

/** Makes any element with a click handler a button for the keyboard and for screen readers too. */
@Directive({
  selector: '[uiPressable]',
  host: { role: 'button', tabindex: '0', '(keydown.enter)': 'press($event)', '(keydown.space)': 'press($event)' },
})
export class PressableDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected press(event: Event): void {
    // Space would scroll the page.
    event.preventDefault();
    this.element.click();
  }
}
