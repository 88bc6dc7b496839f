import { type KvrOrientation, KvrOrientationX as X, KvrOrientationY as Y, type KvrPositionOptions } from './position-finder';
import { KvrPositionService } from './position.service';

const finders = new KvrPositionService();
const box = (style: string) => {
  const element = document.body.appendChild(document.createElement('div'));
  element.style.cssText = style;
  return element;
};

beforeEach(() => {
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(1000);
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(1000);
});

afterEach(() => {
  vi.restoreAllMocks();
  document.body.replaceChildren();
});

/** Places a popup of 100 by 50 by a target of 200 by 20, and says where and how. */
function place(orientation: KvrOrientation, at = [300, 300], options: Partial<KvrPositionOptions> = {}) {
  const target = box(`position: fixed; left: ${at[0]}px; top: ${at[1]}px; width: 200px; height: 20px`);
  const popup = box('width: 100px; height: 50px');
  finders.createPositionFinder(target).setOptions(options).attach(popup).position(orientation);
  return [popup.style.left, popup.style.top, popup.className.replace('kvr-position--', '')].join(' ');
}

it.each([
  [X.Left, Y.Top, '200px 250px outside-top-left'],
  [X.LeftAligned, Y.Bottom, '300px 320px outside-bottom-left-aligned'],
  [X.Center, Y.Center, '350px 285px outside-center-center'],
  [X.RightAligned, Y.Bottom, '400px 320px outside-bottom-right-aligned'],
  [X.Right, Y.Center, '500px 285px outside-center-right'],
])('stands %s and %s of its target', (x, y, expected) => {
  expect(place({ x, y })).toBe(expected);
});

it.each([
  [{ distanceFromTarget: 5 }, '195px 245px outside-top-left'],
  [{ distanceFromTarget: 5, placement: 'inside' }, '305px 305px inside-top-left'],
] as const)('keeps its distance with %j', (options, expected) => {
  expect(place({ x: X.Left, y: Y.Top }, undefined, options)).toBe(expected);
});

it.each([
  ['the first that fits', [50, 300], [X.Center, X.Right], 'center'],
  ['the one that sticks out least', [-170, 300], [X.LeftAligned, X.RightAligned], 'right-aligned'],
  ['the wanted one, if it is no worse', [-500, 300], [X.Left], 'left'],
])('takes of its alternates %s', (_, at, alternates, expected) => {
  const alternateOrientations = alternates.map(x => ({ x, y: Y.Bottom }));
  expect(place({ x: X.Left, y: Y.Bottom }, at, { alternateOrientations })).toMatch(new RegExp(`-bottom-${expected}$`));
});

it('is cut to the window if it may be', () => {
  expect(place({ x: X.Left, y: Y.Top }, [60, 20], { flexibleWidth: true, flexibleHeight: true })).toBe(
    '0px 0px outside-top-left',
  );
  const popup = document.querySelector<HTMLElement>('[class*=position]')!;
  expect([popup.style.width, popup.style.height]).toEqual(['60px', '20px']);
});

it('stands within the window without a target, and takes the place of the one before', () => {
  const popup = box('width: 100px; height: 50px');
  const { clientWidth, clientHeight } = document.documentElement;
  const finder = finders.createPositionFinder().attach(box('')).attach(popup);
  finder.position({ x: X.Center, y: Y.Center });
  expect(document.body.childElementCount).toBe(1);
  expect([popup.style.position, parseFloat(popup.style.left), parseFloat(popup.style.top)]).toEqual([
    'fixed',
    (clientWidth - 100) / 2,
    (clientHeight - 50) / 2,
  ]);
});
