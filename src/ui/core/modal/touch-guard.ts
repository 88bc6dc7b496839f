/** Whether a drag by `distance` finds nothing left to scroll in an element, so that it would move the page behind. */
function isAtEnd({ scrollTop, scrollHeight, clientHeight }: Element, distance: number): boolean {
  return distance < 0 ? scrollHeight - scrollTop <= clientHeight : scrollTop === 0;
}

/**
 * Lets drags on dialogs scroll their contents only. iOS needs it: there a drag scrolls the page behind, whatever the
 * styles say. `wrapper` is the class of the area around a dialog, `content` that of its scrolling part.
 */
export function guardTouches(container: HTMLElement, { wrapper, content }: { wrapper: string; content: string }): void {
  let besideDialog = false;
  let startY = 0;

  container.addEventListener('touchstart', ({ target, touches }) => {
    besideDialog = (target as Element).classList.contains(wrapper);
    if (touches.length === 1) startY = touches[0].clientY;
  });
  container.addEventListener(
    'touchmove',
    event => {
      const scrolls = (event.target as Element).closest(`.${content}`);
      const oneFinger = event.touches.length === 1;
      const movesPage = oneFinger && (!scrolls || isAtEnd(scrolls, event.touches[0].clientY - startY));
      if (besideDialog || movesPage) event.preventDefault();
    },
    { passive: false },
  );
}
