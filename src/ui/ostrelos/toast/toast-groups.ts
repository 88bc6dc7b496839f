/** A column of toasts at one place on the screen. */
export interface ToastGroup {
  location: string;
  element: HTMLElement;
  /** How many of its toasts are open. */
  toasts: number;
}

/** The columns by place, whichever service opened their toasts. */
const groups = new Map<string, ToastGroup>();

/** The group at a location such as "top-center". A new one that is not fixed to the screen is put into `parent`. */
export function groupAt(location: string, position: string, parent: HTMLElement): ToastGroup {
  let group = groups.get(location);
  if (!group) {
    const element = document.createElement('div');
    element.className = `kvr-c-toast--group kvr-c-toast--${location} kvr-c-toast--${position}`;
    element.classList.toggle('kvr-c-toast--stacked-side', !location.endsWith('center'));
    // A fixed group is a child of the body, where it outlives the toast that created it.
    (position === 'fixed' ? document.body : parent).append(element);
    group = { location, element, toasts: 0 };
    groups.set(location, group);
  }
  return group;
}

export function dissolveIfEmpty(group: ToastGroup): void {
  if (group.toasts > 0) return;
  group.element.remove();
  // A new group may already have taken this location.
  if (groups.get(group.location) === group) groups.delete(group.location);
}
