import { EMPTY, fromEvent, type Observable } from 'rxjs';

/** What the mobile kit tells the screen that holds an element: that it comes, or goes. A screen that was left stays alive. */
export function screenEvent(
  element: Element,
  name: 'ionViewWillEnter' | 'ionViewWillLeave' | 'ionViewDidLeave',
): Observable<unknown> {
  const screen = element.closest('.ion-page');
  return screen ? fromEvent(screen, name) : EMPTY;
}
