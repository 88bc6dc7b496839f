const sides = ['top', 'top-left', 'top-right', 'bottom', 'bottom-left', 'bottom-right', 'left', 'right'] as const;
export type TooltipSide = (typeof sides)[number];

/** Where the page's parts lie, measured from the window's top left corner. */
type Box = Pick<DOMRect, 'top' | 'left' | 'right' | 'bottom' | 'width' | 'height'>;

export interface TooltipSurroundings {
  host: Box;
  body: Box;
  bubble: { width: number; height: number };
  windowHeight: number;
  pageHeight: number;
}

export interface TooltipPlace {
  /** The side on which the bubble stands: the wanted one, if it has room there. */
  side: string;
  left: number;
  top: number;
  /** Moves the bubble off the host's edge. */
  transform: string;
  /** Where the arrow sits along the bubble's edge, so that it points at the host's middle. */
  arrow: { left: number } | { top: number };
}

/** The distance between host and bubble, and between bubble and the page's edge. */
const gap = 10;
/** What a side must have to spare beyond the bubble: room for the arrow. */
const spare = 16;

/** The part of the bubble that lies left of the host's middle. */
const partBefore = (side: string): number => (side.endsWith('-left') ? 0.2 : side.endsWith('-right') ? 0.8 : 0.5);

/** The nearest place within the page; too long a bubble starts at its edge. */
const within = (place: number, end: number): number => Math.max(gap, Math.min(place, end - gap));

/** Finds the place of a tooltip's bubble, relative to the page's body: at the wanted side, or at the first one with room. */
export function placeTooltip(wanted: string, surroundings: TooltipSurroundings): TooltipPlace {
  const { host, body, bubble, windowHeight, pageHeight } = surroundings;
  const hostTop = host.top - body.top;
  const hostLeft = host.left - body.left;

  const room = {
    top: bubble.height + spare <= host.top,
    bottom: host.bottom + bubble.height + spare <= windowHeight,
    left: hostLeft >= bubble.width + spare,
    right: host.right - body.left + bubble.width + spare <= body.right,
  };
  const fits = (side: string): boolean => side.split('-').every(part => room[part as keyof typeof room]);
  const known = (sides as readonly string[]).includes(wanted);
  const fallback = (['top', 'bottom', 'left', 'right'] as const).find(fits) ?? 'bottom-right';
  const side = fits(known ? wanted : 'top') ? wanted : fallback;

  if (side === 'left' || side === 'right') {
    const ideal = hostTop + (host.height - bubble.height) / 2;
    const top = within(ideal, pageHeight - bubble.height);
    return {
      side,
      left: hostLeft,
      top,
      transform: side === 'left' ? `translateX(-100%) translateX(-${gap}px)` : `translateX(${host.width + gap}px)`,
      arrow: { top: ideal - top + bubble.height / 2 },
    };
  }

  const before = partBefore(side) * bubble.width;
  const ideal = hostLeft + host.width / 2 - before;
  const left = within(ideal, body.right - bubble.width);
  return {
    side,
    left,
    top: hostTop,
    transform: side.startsWith('bottom') ? `translateY(${host.height + gap}px)` : `translateY(-100%) translateY(-${gap}px)`,
    arrow: { left: ideal - left + before },
  };
}
