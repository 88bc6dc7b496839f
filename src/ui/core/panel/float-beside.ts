import { autoUpdate, computePosition, flip, type Placement, shift, size } from '@floating-ui/dom';

/** Less would hardly show an entry: then the panel rather covers its anchor. */
const leastHeight = 120;

/**
 * Keeps a panel beside its anchor and within the window, until the returned function is called. The panel's style sheet limits
 * its height to `var(--room)`, and lets it scroll.
 */
export function floatBeside(
  anchor: HTMLElement,
  panel: HTMLElement,
  { placement = 'bottom-start' as Placement, flips = true, sameWidth = false } = {},
): () => void {
  Object.assign(panel.style, { position: 'fixed', width: 'max-content' });
  const room = size({
    apply: ({ availableHeight, rects }) => {
      panel.style.setProperty('--room', `${Math.max(availableHeight, leastHeight)}px`);
      if (sameWidth) Object.assign(panel.style, { width: `${rects.reference.width}px`, minWidth: '0', maxWidth: 'none' });
    },
  });
  const middleware = [flips && flip(), room, shift({ crossAxis: true })];
  return autoUpdate(anchor, panel, async () => {
    const place = await computePosition(anchor, panel, { placement, middleware, strategy: 'fixed' });
    Object.assign(panel.style, { left: `${place.x}px`, top: `${place.y}px` });
    panel.dataset['placement'] = place.placement;
  });
}

/** The z-index that lifts a panel above what holds its anchor, a dialog for example. Empty where nothing does. */
export function levelAbove(anchor: HTMLElement): string {
  let layer: HTMLElement | null = anchor;
  while (layer && !layer.style.zIndex) layer = layer.parentElement;
  const level = Number(layer?.style.zIndex);
  return level && level !== -1 ? `${level + 1}` : '';
}
