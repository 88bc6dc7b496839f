/*
 * Checks `EqualHeights` against real layout: `boxes` puts elements of known height into the
 * document, and `measured` reads back their inline heights. `heights` keeps the current instance
 * for `afterEach`, which stops it before the page is emptied. Direct calls to `recalculate` are
 * compared at once, while reactions to content or width are polled, since they are debounced.
 */
import { NEVER, Subject } from 'rxjs';
import { EqualHeights } from './equal-heights';

let heights: EqualHeights | undefined;

/** Boxes as "group:height", in a page of their own. */
function boxes(...names: string[]): { host: HTMLElement; measured: () => string[] } {
  const host = document.body.appendChild(document.createElement('div'));
  for (const name of names) {
    const [group, height] = name.split(':');
    const box = host.appendChild(document.createElement('div'));
    box.setAttribute('box', group);
    box.innerHTML = `<i style="display: block; height: ${height}px"></i>`;
  }
  heights = new EqualHeights(host, { child: 'box', done: 'equal' });
  return { host, measured: () => [...host.querySelectorAll<HTMLElement>('[box]')].map(box => box.style.height) };
}

const setWidth = (width: number) => vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(width);

// One pixel above 767, the widest window in which boxes keep their own heights, so each test
// starts with equalising on.
beforeEach(() => void setWidth(768));

afterEach(() => {
  heights?.stop();
  vi.restoreAllMocks();
  document.body.replaceChildren();
});

// Without ids all boxes form one group, so 30px wins; "a" leaves the b box without an inline
// height; the double blank yields an empty id, which is dropped.
it.each([
  ['', ['30px', '30px', '30px']],
  ['a', ['20px', '20px', '']],
  ['a  b', ['20px', '20px', '30px']],
])('equalises the groups "%s"', (groups, expected) => {
  const { measured } = boxes('a:10', 'a:20', 'b:30');
  heights!.groups = groups;
  heights!.recalculate();
  expect(measured()).toEqual(expected);
});

it('leaves stacked boxes their own heights, marked all the same', () => {
  setWidth(767);
  const { host, measured } = boxes(':10', ':20');
  heights!.recalculate();
  expect(measured()).toEqual(['auto', 'auto']);
  expect(host.querySelectorAll('.equal')).toHaveLength(2);
});

it('follows the content and the window, and stops when told', async () => {
  const resized = new Subject<void>();
  const { host, measured } = boxes(':10', ':20');
  heights!.start(resized);
  await expect.poll(measured).toEqual(['20px', '20px']);

  // The first box grows to 10 + 30 = 40px, and the 20px box must follow.
  host.querySelector('[box]')!.append(Object.assign(document.createElement('p'), { style: 'margin: 0; height: 30px' }));
  await expect.poll(measured).toEqual(['40px', '40px']);

  setWidth(700);
  resized.next();
  await expect.poll(measured).toEqual(['auto', 'auto']);
  heights!.stop();
  expect(resized.observed).toBe(false);
});

it('waits for the last picture', async () => {
  const { host, measured } = boxes(':10', ':20');
  const picture = host.appendChild(new Image());
  // An image without a source counts as complete, so the getter is mocked to keep it pending.
  const complete = vi.spyOn(picture, 'complete', 'get').mockReturnValue(false);
  heights!.start(NEVER);
  heights!.recalculate();
  expect(measured()).toEqual(['', '']);

  complete.mockReturnValue(true);
  picture.dispatchEvent(new Event('load'));
  expect(measured()).toEqual(['20px', '20px']);
});
