import { ContentChild, Directive, ElementRef, inject, type OnDestroy } from '@angular/core';
import { placesOf } from '~/ui/core';
import { KvrClickService } from '../foundation';
import { KvrPopupContentComponent } from './popup-content.component';

/** Makes an element open the popup inside it. Escape and a click elsewhere hide the popup. */
@Directive({
  selector: '[ostrel-popup]',
  standalone: false,
  host: { 'aria-haspopup': 'dialog', '(click)': 'clicked($event)', '(window:keyup.escape)': 'hidePopup()' },
})
export class KvrPopupDirective implements OnDestroy {
  private readonly trigger = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly clicks = inject(KvrClickService).clickObservable$.subscribe(event => {
    // Looks at the event's path, since a click handler may have removed the target from the page.
    const path = placesOf(event);
    if (!path.includes(this.trigger) && !path.includes(this.content.element)) this.hidePopup();
  });

  @ContentChild(KvrPopupContentComponent) content!: KvrPopupContentComponent;

  ngOnDestroy(): void {
    this.clicks.unsubscribe();
    this.hidePopup();
  }

  showPopup(): void {
    this.content.setPosition(this.trigger.getBoundingClientRect());
    this.content.show();
  }

  hidePopup(): void {
    this.content.hide();
  }

  togglePopup(): void {
    if (this.content.isVisible) this.hidePopup();
    else this.showPopup();
  }

  protected clicked({ detail }: MouseEvent): void {
    this.togglePopup();
    // `detail` is 0 for a press by keyboard. The popup is at the end of the page, far from the trigger, and needs the focus.
    if (this.content.isVisible && detail === 0) this.content.popupContainer.nativeElement.focus();
  }
}
