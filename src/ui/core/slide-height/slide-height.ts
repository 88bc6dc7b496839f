/** Unfolds an element to its natural height or folds it away, from wherever it stands. How it stays afterwards is up to its styles. */
export function slideHeight(element: HTMLElement, open: boolean, timing: KeyframeAnimationOptions): Animation {
  const from = element.offsetHeight;
  for (const running of element.getAnimations()) running.cancel();
  const shown = { overflow: 'hidden', visibility: 'visible' };
  const to = open ? element.scrollHeight : 0;
  return element.animate(
    [
      { ...shown, height: `${from}px` },
      { ...shown, height: `${to}px` },
    ],
    timing,
  );
}
