import { debounceTime, filter, map, merge, type Observable } from 'rxjs';
import { placesOf, taps } from '~/ui/core';
import type { KvrClickService, KvrTouchService } from './window-events.service';

/** Emits what was clicked or tapped outside the given elements. Of several quick clicks only the last counts. */
export function clicksOutside(
  elements: () => (Element | undefined)[],
  clicks: KvrClickService,
  touches?: KvrTouchService,
): Observable<Element> {
  const look = (event: Event) => ({
    target: event.target as Element,
    // Looks at the event's path, since a click handler may have removed the target from the page.
    isInside: placesOf(event).some(one => elements().includes(one as Element)),
  });
  const clicked = clicks.clickObservable$.pipe(map(look), debounceTime(100));
  return (touches ? merge(clicked, taps(touches).pipe(map(look))) : clicked).pipe(
    filter(({ isInside }) => !isInside),
    map(({ target }) => target),
  );
}
