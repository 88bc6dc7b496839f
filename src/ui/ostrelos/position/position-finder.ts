export enum KvrOrientationX {
  Left = 'left',
  LeftAligned = 'left-aligned',
  Center = 'center',
  RightAligned = 'right-aligned',
  Right = 'right',
}

export enum KvrOrientationY {
  Top = 'top',
  Center = 'center',
  Bottom = 'bottom',
}

export interface KvrOrientation {
  x: KvrOrientationX;
  y: KvrOrientationY;
}

export interface KvrPositionOptions {
  /** The popup may be made smaller to fit, and then scrolls. */
  flexibleWidth: boolean;
  flexibleHeight: boolean;
  /** Tried in order where the wanted orientation does not fit. */
  alternateOrientations: KvrOrientation[];
  /** Beside the target's edge, or within it. */
  placement: 'outside' | 'inside';
  distanceFromTarget: number;
  container: HTMLElement;
  positionStyle: string;
}

interface Place {
  left: number;
  top: number;
}

/** How far a popup sticks out of the window, on each side. */
interface Overflow {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

const total = ({ left, right, top, bottom }: Overflow): number => left + right + top + bottom;

/** Places a popup next to a target, or within the window if there is none, where it fits best. */
export class KvrPositionFinder {
  private readonly options: KvrPositionOptions;
  private popup?: HTMLElement;

  constructor(private readonly target?: HTMLElement) {
    this.options = {
      flexibleWidth: false,
      flexibleHeight: false,
      alternateOrientations: [],
      placement: target ? 'outside' : 'inside',
      distanceFromTarget: 0,
      container: document.body,
      positionStyle: target ? 'absolute' : 'fixed',
    };
  }

  /** Empty values leave what was set before. */
  setOptions(options: Partial<KvrPositionOptions>): this {
    const { flexibleWidth, flexibleHeight, alternateOrientations } = options;
    const { placement, distanceFromTarget, container, positionStyle } = options;
    if (flexibleWidth !== undefined) this.options.flexibleWidth = flexibleWidth;
    if (flexibleHeight !== undefined) this.options.flexibleHeight = flexibleHeight;
    if (alternateOrientations?.length) this.options.alternateOrientations = alternateOrientations;
    this.options.placement = placement || this.options.placement;
    this.options.distanceFromTarget = distanceFromTarget || this.options.distanceFromTarget;
    this.options.container = container || this.options.container;
    this.options.positionStyle = positionStyle || this.options.positionStyle;
    if (this.options.container !== document.body) this.options.container.style.position = 'relative';
    return this;
  }

  attach(popup: HTMLElement): this {
    this.remove();
    this.popup = popup;
    popup.style.position = this.options.positionStyle;
    this.options.container.append(popup);
    return this;
  }

  remove(): void {
    this.popup?.remove();
    this.popup = undefined;
  }

  position(wanted: KvrOrientation): void {
    const { popup } = this;
    if (!popup) return;
    const { flexibleWidth, flexibleHeight, alternateOrientations, placement } = this.options;
    let orientation = wanted;
    let place = this.place(popup, wanted);
    for (const alternate of alternateOrientations) {
      const best = total(this.overflow(popup, place));
      if (best === 0) break;
      const other = this.place(popup, alternate);
      if (total(this.overflow(popup, other)) < best) [orientation, place] = [alternate, other];
    }

    const { left, right, top, bottom } = this.overflow(popup, place);
    if (flexibleWidth && left + right + top + bottom > 0) {
      Object.assign(popup.style, { width: `${popup.clientWidth - left - right}px`, overflowX: 'scroll' });
      place.left += left;
    }
    if (flexibleHeight && total(this.overflow(popup, place)) > 0) {
      Object.assign(popup.style, { height: `${popup.clientHeight - top - bottom}px`, overflowY: 'scroll' });
      place.top += top;
    }
    Object.assign(popup.style, { left: `${place.left}px`, top: `${place.top}px` });
    popup.classList.add(`kvr-position--${placement}-${orientation.y}-${orientation.x}`);
  }

  private place({ clientWidth: width, clientHeight: height }: HTMLElement, { x, y }: KvrOrientation): Place {
    const { clientWidth, clientHeight } = document.documentElement;
    const target = this.target?.getBoundingClientRect() ?? new DOMRect(0, 0, clientWidth, clientHeight);
    const scrolled = this.scrolled();
    const distance = this.options.distanceFromTarget;
    const isOutside = this.options.placement === 'outside';
    /** The popup's left or top position before or after an edge of the target. */
    const beside = (edge: number, size: number, before: boolean): number => (before ? edge - size - distance : edge + distance);

    const left = {
      [KvrOrientationX.Left]: beside(target.left, width, isOutside),
      [KvrOrientationX.LeftAligned]: target.left,
      [KvrOrientationX.Center]: target.left + (target.width - width) / 2,
      [KvrOrientationX.RightAligned]: target.right - width,
      [KvrOrientationX.Right]: beside(target.right, width, !isOutside),
    }[x];
    const top = {
      [KvrOrientationY.Top]: beside(target.top, height, isOutside),
      [KvrOrientationY.Center]: target.top + (target.height - height) / 2,
      [KvrOrientationY.Bottom]: beside(target.bottom, height, !isOutside),
    }[y];
    return { left: left + scrolled.left, top: top + scrolled.top };
  }

  /** The offset that turns a position in the window into one in the container. */
  private scrolled(): Place {
    const { container } = this.options;
    if (container === document.body) return { left: window.scrollX, top: window.scrollY };
    const { left, top } = container.getBoundingClientRect();
    return { left: container.scrollLeft - left, top: container.scrollTop - top };
  }

  private overflow({ clientWidth, clientHeight }: HTMLElement, place: Place): Overflow {
    const page = document.documentElement;
    const left = place.left - window.scrollX;
    const top = place.top - window.scrollY;
    return {
      left: Math.max(-left, 0),
      right: Math.max(left + clientWidth - Math.max(page.clientWidth, window.innerWidth), 0),
      top: Math.max(-top, 0),
      bottom: Math.max(top + clientHeight - Math.max(page.clientHeight, window.innerHeight), 0),
    };
  }
}
