import { filter, fromEvent, type Observable } from 'rxjs';

/** What the mobile kit tells the screen that holds an element: that it comes, or goes. A screen that was left stays alive. */
export function screenEvent(
  element: Element,
  name: 'ionViewWillEnter' | 'ionViewWillLeave' | 'ionViewDidLeave',
): Observable<unknown> {
  // The events don't bubble, and a block may be drawn before the kit has made its page a screen.
  return fromEvent(document, name, { capture: true }).pipe(filter(({ target }) => target === element.closest('.ion-page')));
}
