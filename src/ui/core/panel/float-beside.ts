import { autoUpdate, computePosition, flip, limitShift, type Placement, shift, size } from '@floating-ui/dom';

/** The distance that a panel keeps from the window's edge, in pixels. */
const margin = 8;
/** The least height of a panel, in pixels. With less room it covers its anchor, since it would hardly show an entry. */
const leastHeight = 120;

export interface FloatOptions {
  placement?: Placement;
  /** The panel goes to the other side of its anchor where that has more room. */
  flips?: boolean;
  /** The panel is as wide as its anchor, or at least as wide. Otherwise its content decides. */
  width?: 'same' | 'least';
}

/**
 * Keeps a panel beside its anchor and within the window, until the returned function is called. The panel's style sheet limits
 * its height to `var(--room)`, and lets it scroll.
 */
export function floatBeside(
  anchor: HTMLElement,
  panel: HTMLElement,
  { placement = 'bottom-start', flips = true, width }: FloatOptions = {},
): () => void {
  const widest = getComputedStyle(panel).maxWidth;
  Object.assign(panel.style, {
    position: 'fixed',
    width: 'max-content',
    maxWidth: `min(${widest === 'none' ? '' : `${widest}, `}100vw - ${2 * margin}px)`,
  });
  const room = size({
    padding: margin,
    apply: ({ availableHeight, rects }) => {
      panel.style.setProperty('--room', `${Math.max(availableHeight, leastHeight)}px`);
      const anchorWidth = `${rects.reference.width}px`;
      if (width === 'same') Object.assign(panel.style, { width: anchorWidth, minWidth: '0', maxWidth: 'none' });
      if (width === 'least') panel.style.minWidth = anchorWidth;
    },
  });
  const keepInside = shift(() => {
    // The panel stays no farther from the edge than its anchor: one of the same width would be cut off on the other side.
    const { left, right } = anchor.getBoundingClientRect();
    const beside = (distance: number) => Math.min(Math.max(distance, 0), margin);
    const padding = {
      top: margin,
      bottom: margin,
      left: beside(left),
      right: beside(document.documentElement.clientWidth - right),
    };
    // Where its anchor scrolls out of the window, the panel goes with it.
    return { crossAxis: true, padding, limiter: limitShift() };
  });
  const middleware = [flips && flip({ padding: margin }), room, keepInside];
  return autoUpdate(anchor, panel, async () => {
    const place = await computePosition(anchor, panel, { placement, middleware, strategy: 'fixed' });
    Object.assign(panel.style, { left: `${place.x}px`, top: `${place.y}px` });
    panel.dataset['placement'] = place.placement;
  });
}

/** Moves a panel that was placed by other rules back into the window, as far as it fits there, and marks it if it had to move. */
export function keepInWindow(panel: HTMLElement): void {
  panel.style.translate = 'none';
  const { left, right, top, bottom } = panel.getBoundingClientRect();
  const { clientWidth, clientHeight } = document.documentElement;
  const back = (start: number, end: number, room: number) => Math.max(Math.min(room - margin - end, 0), margin - start);
  const [x, y] = [back(left, right, clientWidth), back(top, bottom, clientHeight)];
  panel.style.translate = `${x}px ${y}px`;
  panel.toggleAttribute('data-moved', x !== 0 || y !== 0);
}

/** Whether a finger or mouse button is down. Nothing that takes up room may go meanwhile: the click would miss its target. */
export const isPressed = (): boolean => document.documentElement.matches(':active');

/** Whether an element stands in a dialog, a drawer or a bar that stays in its place while the page scrolls. */
export function isAbovePage(element: HTMLElement | null): boolean {
  if (!element || element === document.body) return false;
  return getComputedStyle(element).position === 'fixed' || isAbovePage(element.parentElement);
}

/** Lifts a panel above the element that holds its anchor, a dialog for example. Without such an element, the `z-index` stays. */
export function lift(panel: HTMLElement, anchor: HTMLElement): void {
  const level = levelAbove(anchor);
  if (Number(level) > (Number(getComputedStyle(panel).zIndex) || 0)) panel.style.zIndex = level;
}

/** The z-index that lifts a panel above what holds its anchor, a dialog for example. Empty where nothing does. */
export function levelAbove(anchor: HTMLElement): string {
  let layer: HTMLElement | null = anchor;
  while (layer && !layer.style.zIndex) layer = layer.parentElement;
  const level = Number(layer?.style.zIndex);
  return level && level !== -1 ? `${level + 1}` : '';
}
