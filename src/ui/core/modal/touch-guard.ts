/** Whether an element can still scroll the way of a drag by `distance`. */
function canScroll(element: Element, distance: number): boolean {
  // Ionic's elements scroll inside their shadow root, which can't be seen from here.
  if (element.localName.startsWith('ion-')) return true;
  if (!/auto|scroll/.test(getComputedStyle(element).overflowY)) return false;
  const { scrollTop, scrollHeight, clientHeight } = element;
  return distance < 0 ? scrollHeight - clientHeight - scrollTop >= 1 : scrollTop > 0;
}

/**
 * Lets drags on dialogs scroll nothing but the dialogs. iOS needs it: there a drag that finds nothing left to scroll moves
 * the page behind, whatever the styles say. `wrapper` is the class of the area around a dialog.
 */
export function guardTouches(container: HTMLElement, wrapper: string): void {
  let besideDialog = false;
  let startY = 0;

  function scrolls(target: Element, distance: number): boolean {
    for (let element: Element | null = target; element && element !== container; element = element.parentElement) {
      if (canScroll(element, distance)) return true;
      // A panel that floats above a dialog doesn't scroll it.
      if (getComputedStyle(element).position === 'fixed') return false;
    }
    return false;
  }

  container.addEventListener('touchstart', ({ target, touches }) => {
    besideDialog = (target as Element).classList.contains(wrapper);
    if (touches.length === 1) startY = touches[0].clientY;
  });
  container.addEventListener(
    'touchmove',
    event => {
      const { target, touches } = event;
      const movesPage = touches.length === 1 && !scrolls(target as Element, touches[0].clientY - startY);
      if (besideDialog || movesPage) event.preventDefault();
    },
    { passive: false },
  );
}
