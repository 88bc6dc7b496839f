/** Animates an element from its present height to its natural one, or to none. After that, its height is up to its styles. */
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
