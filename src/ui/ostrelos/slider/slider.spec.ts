import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

type Part = 'lower' | 'upper';

/** A slider whose track is 300 px long. */
function draw(attributes: string, value: unknown = null) {
  const control = new FormControl(value);
  const form: unknown[] = [];
  const released: unknown[] = [];
  control.valueChanges.subscribe(next => form.push(next));
  const page = render(
    `<div style="width: 320px"><ostrel-slider ${attributes} [max]="max" [formControl]="control" (mouseUp)="released.push($event)" /></div>`,
    { control, released, max: 100 },
    { imports: [OstrelOSModule.forRoot(), ReactiveFormsModule] },
  );
  page.fixture.autoDetectChanges();
  const find = (part: string) => page.host.querySelector<HTMLElement>(`.kvr-c-slider__${part}`)!;
  const place = (part: Part) => Number.parseFloat(find(`scrubber--${part}`).style.left);
  const { left } = find('container').getBoundingClientRect();
  const mouse = (target: EventTarget, type: string, percent: number) =>
    target.dispatchEvent(new MouseEvent(type, { clientX: left + percent * 3, bubbles: true }));
  const hold = (part: Part) => mouse(find(`scrubber--${part}`), 'mousedown', place(part));
  const dragTo = (part: Part, ...percents: number[]) => {
    hold(part);
    percents.forEach(percent => mouse(document, 'mousemove', percent));
    mouse(document, 'mouseup', percents.at(-1)!);
    page.fixture.detectChanges();
  };
  return { ...page, control, form, released, find, place, mouse, hold, dragTo, left };
}

it('tells the form of each move, and of whole hundredths when the member lets go', () => {
  const { form, released, dragTo, place, control } = draw('', 0);
  dragTo('lower', 20, 100 / 3, 100 / 3);
  expect([form, released]).toEqual([[20, expect.closeTo(100 / 3, 5)], [33.33]]);
  expect([place('lower'), control.touched]).toEqual([expect.closeTo(33.33), true]);
});

it.each([
  // With a step of 3, the last step is 9, before the end of the track.
  ['[step]="3"', 10, 0, 104, 9],
  ['[step]="3"', 10, 0, 106, 10],
  ['step="0.1"', 1, 0, 31, 0.3],
  ['step="large"', 10, 0, 31, 3.1],
  ['', 100, '40', -20, 0],
])('%s of %i, dragged from %j to %i percent, gives %d', (attributes, max, value, percent, result) => {
  const { control, dragTo, show } = draw(attributes, value);
  show({ max });
  dragTo('lower', percent);
  expect(control.value).toBeCloseTo(result, 8);
});

it.each<[string, string, number[] | null, [Part, number][], number[]]>([
  ['starts from the whole track', '', null, [['lower', 20]], [20, 100]],
  ['keeps the end that is not held', '', [20, 60], [['lower', 30]], [30, 60]],
  ['stops at the other scrubber', '', [20, 60], [['lower', 80]], [60, 60]],
  ['stops there from above, too', '', [20, 60], [['upper', 5]], [20, 20]],
  ['stops there off its steps', '[step]="30"', [0, 50], [['lower', 48]], [50, 50]],
  ['mirrors a move', '[syncMovement]="true"', null, [['lower', 20]], [20, 80]],
  ['mirrors up to the middle', '[syncMovement]="true"', null, [['upper', 20]], [50, 50]],
  ['mirrors from where it last came to rest', '[syncMovement]="true"', [20, 60], [['lower', 30]], [30, 70]],
  [
    'keeps a mirrored scrubber on the track',
    '[syncMovement]="true"',
    null,
    [
      ['lower', 40],
      ['upper', 100],
    ],
    [0, 100],
  ],
])('a range %s', (_, attributes, value, moves, result) => {
  const { control, dragTo, released, place } = draw(`[rangePicker]="true" ${attributes}`, value);
  moves.forEach(([part, percent]) => dragTo(part, percent));
  const [lower, upper] = result;
  expect([control.value, released.at(-1)]).toEqual([result, { lower, upper, inner: upper - lower }]);
  expect([place('lower'), place('upper')]).toEqual(result);
});

it('keeps what the form wrote when its limits change or it is held without a move', () => {
  const { show, place, dragTo, released, form } = draw('[rangePicker]="true"', [20, 60]);
  show({ max: 200 });
  expect([place('lower'), place('upper')]).toEqual([10, 30]);
  dragTo('lower', 10);
  expect([released, form]).toEqual([[{ lower: 20, upper: 60, inner: 40 }], []]);
});

it('starts a range anew when the form is reset', () => {
  const { control, dragTo, place } = draw('[rangePicker]="true"', [20, 60]);
  control.reset();
  dragTo('lower', 0);
  expect([place('lower'), place('upper'), control.value]).toEqual([0, 100, null]);
  dragTo('lower', 30);
  expect(control.value).toEqual([30, 100]);
});

it.each<[number, Part, Part]>([
  [100, 'lower', 'upper'],
  [0, 'upper', 'lower'],
])('where a form writes both ends as %i, the %s scrubber can be held', (end, free, stuck) => {
  const { control, find, dragTo, fixture } = draw('[rangePicker]="true"', [20, 60]);
  dragTo(stuck, 40);
  control.setValue([end, end]);
  fixture.detectChanges();
  const scrubber = find(`scrubber--${free}`);
  const { left, top, width, height } = scrubber.getBoundingClientRect();
  expect(document.elementFromPoint(left + width / 2, top + height / 2)).toBe(scrubber);
});

it('takes a click on its track, and arrow keys', async () => {
  const { find, mouse, control, released } = draw('step="0.01"', 0);
  mouse(find('container'), 'click', 29);
  find('scrubber--lower').focus();
  await userEvent.keyboard('{ArrowLeft}{ArrowRight}{ArrowUp}');
  expect([released, control.value]).toEqual([[29, 28.99, 29], 29]);
  control.disable();
  mouse(find('container'), 'click', 50);
  await userEvent.keyboard('{ArrowRight}');
  expect(released.length).toBe(3);
});

it('follows a finger along the track, and lets one across it scroll the page', () => {
  const { find, left, released, form } = draw('', 50);
  const scrubber = find('scrubber--lower');
  const touch = (type: string, percent: number, clientY: number) => {
    const finger = new Touch({ identifier: 1, target: scrubber, clientX: left + percent * 3, clientY });
    const isEnd = type === 'touchend';
    const touches = { touches: isEnd ? [] : [finger], changedTouches: [finger] };
    scrubber.dispatchEvent(new TouchEvent(type, { ...touches, bubbles: true, cancelable: true }));
  };
  touch('touchstart', 50, 0);
  touch('touchmove', 51, 40);
  touch('touchend', 70, 40);
  expect([form, released]).toEqual([[], []]);
  touch('touchstart', 50, 0);
  touch('touchmove', 60, 0);
  touch('touchend', 60, 0);
  expect([form, released]).toEqual([[60], [60]]);
});

it.each([
  ['[step]="25" [showTicks]="true"', [0, 25, 50, 75, 100]],
  ['[step]="40" [showTicks]="true"', [0, 40, 80, 100]],
  ['[showTicks]="true"', [0, 100]],
  ['[step]="25"', [0, 100]],
])('%s has ticks at %j', (attributes, places) => {
  const { host } = draw(attributes);
  expect([...host.querySelectorAll('li')].map(tick => Number.parseFloat(tick.style.left))).toEqual(places);
});
