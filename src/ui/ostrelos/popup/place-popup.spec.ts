import { placePopup } from './place-popup';

const box = (left: number, top: number, width: number, height: number) => ({ left, top, width, height });
const popup = box(0, 0, 435, 300);
const place = (trigger: ReturnType<typeof box>, window: [number, number], options = {}) => {
  const { side, left, top } = placePopup(trigger, popup, { width: window[0], height: window[1] }, options);
  return [side, left, top];
};

it.each([
  ['the first side with room', box(100, 390, 20, 20), [1280, 800], {}, ['right', 123, 250]],
  ['another where there is none', box(1160, 390, 20, 20), [1280, 800], {}, ['left', 725, 250]],
  ['none that touches the window’s edge', box(435, 390, 20, 20), [893, 800], {}, ['top', 227.5, 65.2]],
  ['the one where it sticks out least', box(250, 20, 20, 20), [500, 310], {}, ['bottom', 42.5, 63.2]],
  ['the wanted side in any case', box(5, 390, 20, 20), [1280, 800], { side: 'left' }, ['left', -430, 250]],
  ['a corner of its trigger', box(600, 300, 20, 20), [1280, 800], { overlaid: true }, ['right', 600, 300]],
  ['its lower corner', box(600, 350, 20, 20), [1280, 800], { overlaid: true, side: 'top' }, ['top', 600, 70]],
] as const)('takes %s', (_, trigger, window, options, expected) => {
  expect(place(trigger, [...window], options)).toEqual(expected);
});
