let press: EventTarget[] = [];
const presses = new WeakMap<Event, EventTarget[]>();

window.addEventListener('mousedown', event => (press = event.composedPath()), true);
window.addEventListener('mouseup', event => press.push(...event.composedPath()), true);
window.addEventListener(
  'click',
  event => {
    presses.set(event, press);
    press = [];
  },
  true,
);

/**
 * What a click or a tap touched. That includes where the mouse button was pressed and let go: whoever selects a text may end
 * beside the panel or dialog that it stands in, which must not close then.
 */
export const placesOf = (event: Event): EventTarget[] => [...event.composedPath(), ...(presses.get(event) ?? [])];
