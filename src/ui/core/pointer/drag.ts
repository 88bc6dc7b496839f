import { filter, fromEvent, map, merge, type Observable, takeWhile, tap } from 'rxjs';
import { isTouchInput, pointerClientPosition } from './pointer-position';

interface Point {
  x: number;
  y: number;
}

/**
 * Emits where a pressed mouse button or a finger goes, up to the place where it is released. A finger that sets out across the
 * axis emits nothing: it scrolls the page, as `touch-action` in the style sheet must allow.
 */
export function drag(press: MouseEvent | TouchEvent, axis: 'x' | 'y'): Observable<Point> {
  const touch = isTouchInput(press);
  const start = pointerClientPosition(press);
  const [move, end] = touch ? ['touchmove', 'touchend'] : ['mousemove', 'mouseup'];
  const across = axis === 'x' ? 'y' : 'x';
  const scrolls = ({ x, y }: Point) => {
    const way = { x: Math.abs(x - start.x), y: Math.abs(y - start.y) };
    return way[across] > way[axis];
  };

  let follows = !touch;
  // Captured, since an element below the pointer may stop these events.
  const eventsOf = (type: string) => fromEvent<MouseEvent | TouchEvent>(window, type, { capture: true });
  return merge(eventsOf(move), eventsOf(end), eventsOf('touchcancel')).pipe(
    takeWhile(event => event.type === move, true),
    filter(event => event.type !== 'touchcancel'),
    // Cancelled, since browsers send a mouse press after a tap.
    tap(event => event.type === 'touchend' && event.cancelable && event.preventDefault()),
    map(pointerClientPosition),
    takeWhile(point => (follows ||= !scrolls(point))),
  );
}
