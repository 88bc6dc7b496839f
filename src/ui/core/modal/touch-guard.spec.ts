import { guardTouches } from './touch-guard';

const container = document.createElement('div');

beforeAll(() => {
  document.body.append(container);
  guardTouches(container, 'wrapper');
  container.innerHTML = `
    <div class="wrapper">
      <header>Title</header>
      <div class="dialog" style="height: 100px; overflow: auto"><div><p style="margin: 0; height: 300px">Text</p><aside style="position: fixed">Panel</aside></div></div>
    </div>
    <ion-modal><ion-datetime></ion-datetime></ion-modal>`;
});

afterAll(() => container.remove());

/** Whether a drag over `distance` pixels is left to the browser. */
function drag(selector: string, distance: number, fingers = 1): boolean {
  const target = container.querySelector(selector)!;
  const touch = (type: string, clientY: number) => {
    const touches = Array.from({ length: fingers }, (_, identifier) => new Touch({ identifier, target, clientY }));
    return target.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }));
  };
  touch('touchstart', 200);
  return touch('touchmove', 200 + distance);
}

it.each([
  ['beside the dialog', '.wrapper', 0, -10, 1, false],
  ['beside it with two fingers', '.wrapper', 0, -10, 2, false],
  ['on the header', 'header', 0, -10, 1, false],
  ['up from the top', 'p', 0, -10, 1, true],
  ['down from the top', 'p', 0, 10, 1, false],
  ['down from the middle', 'p', 100, 10, 1, true],
  ['up from the end', 'p', 200, -10, 1, false],
  ['down from the end', 'p', 200, 10, 1, true],
  ['on a panel that floats above it', 'aside', 100, 10, 1, false],
  ['on a sheet of the mobile kit', 'ion-datetime', 0, 0, 1, true],
  ['with two fingers to zoom', 'p', 0, 10, 2, true],
])('a drag %s', (_, selector, scrolled, distance, fingers, expected) => {
  container.querySelector('.dialog')!.scrollTop = scrolled;
  expect(drag(selector, distance, fingers)).toBe(expected);
});
