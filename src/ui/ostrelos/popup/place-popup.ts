const sides = ['right', 'top', 'left', 'bottom'] as const;
export type KvrPopupSide = (typeof sides)[number];

/** Room for an arrow between the popup and what opened it. */
const arrow = 16;

export type Rect = Pick<DOMRect, 'left' | 'top' | 'width' | 'height'>;

export interface PopupPlace {
  side: KvrPopupSide;
  left: number;
  top: number;
}

/** A popup beside its trigger, or laid over it so that both share a corner. */
function placeAt(side: KvrPopupSide, trigger: Rect, { width, height }: Rect, overlaid: boolean): PopupPlace {
  const { left, top } = trigger;
  const [right, bottom] = [left + trigger.width, top + trigger.height];
  if (overlaid) {
    return {
      side,
      left: side === 'right' || side === 'top' ? left : right - width,
      top: side === 'right' || side === 'bottom' ? top : bottom - height,
    };
  }
  const [centre, middle] = [left + (trigger.width - width) / 2, top + (trigger.height - height) / 2];
  return {
    right: { side, left: right + 3, top: middle },
    top: { side, left: centre, top: top - height - 1.55 * arrow },
    left: { side, left: left - width, top: middle },
    bottom: { side, left: centre, top: bottom + 1.45 * arrow },
  }[side];
}

/**
 * The place of a popup in its window: at the wanted side, at the first with room or else where it sticks out least. All
 * is measured from the window's top left corner.
 */
export function placePopup(
  trigger: Rect,
  popup: Rect,
  window: { width: number; height: number },
  { side, overlaid = false }: { side?: KvrPopupSide; overlaid?: boolean } = {},
): PopupPlace {
  if (side) return placeAt(side, trigger, popup, overlaid);
  const places = sides.map(one => placeAt(one, trigger, popup, overlaid));
  const right = window.width - popup.width;
  const bottom = window.height - popup.height;
  const fits = ({ left, top }: PopupPlace) => left > 0 && left < right && top > 0 && top < bottom;
  const excess = ({ left, top }: PopupPlace) =>
    Math.max(-left, 0) + Math.max(left - right, 0) + Math.max(-top, 0) + Math.max(top - bottom, 0);
  const best = places.find(fits) ?? places.reduce((best, place) => (excess(place) < excess(best) ? place : best));
  // No scrolling reaches what lies beyond the left or upper edge of the page.
  return { ...best, left: Math.max(best.left, 0), top: Math.max(best.top, 0) };
}
