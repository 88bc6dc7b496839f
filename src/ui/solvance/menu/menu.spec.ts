/*
 * Tests the menu from outside, by clicks, touches, pointer and keys, and looks at what the page
 * then shows. `draw` renders a menu with two closing entries and one that stays open; the helpers
 * above it search the whole document, because the panel is drawn above the page and not inside the
 * menu's element. Closing is animated, so tests wait with `gone` for the panel to leave. They need
 * a real browser, as they measure boxes and wait for animations.
 */
import { render } from '~/testing';
import { SolvanceModule } from '../solvance.module';
import type { SolvanceMenuComponent } from './menu.component';

const panel = () => document.querySelector<HTMLElement>('.solvance-menu');
const entries = () => [...document.querySelectorAll<HTMLElement>('.solvance-menu li a')];
/**
 * Asks again and again until the panel has left the page, so it must be awaited.
 */
const gone = () => expect.poll(panel).toBeNull();

function draw(attributes = '', around = '') {
  // The padding leaves room above and to the left for panels that open upwards or line up on the
  // right. `around` styles the element the menu stands in.
  const { fixture, show, host } = render(
    `<div style="${around}; padding: 200px 0 0 180px">
      <solvance-menu ${attributes}>
        <solvance-menu-label><button>Open</button></solvance-menu-label>
        @for (name of names; track name) {
          <solvance-menu-item><a tabindex="0">{{ name }}</a></solvance-menu-item>
        }
        <solvance-menu-item remainOpen><a tabindex="0">Stay</a></solvance-menu-item>
      </solvance-menu>
    </div>`,
    { names: ['One', 'Two'] },
    { imports: [SolvanceModule], providers: SolvanceModule.forRoot().providers },
  );
  // The first child is the styled `div`, the second step leads to the menu; another wrapper in the
  // template would need another step here.
  const menu = fixture.debugElement.children[0].children[0].componentInstance as SolvanceMenuComponent;
  const label = host.querySelector('button')!;
  return { label, menu, show, fixture, container: host.querySelector<HTMLElement>('.solvance-menu__container')! };
}

/** A tap, or with `scrolls` a drag, as the browser tells of it. */
function tap(target: HTMLElement, { scrolls = false } = {}): void {
  const touch = (type: string) => target.dispatchEvent(new TouchEvent(type, { bubbles: true }));
  touch('touchstart');
  // A browser sends no click after a drag, so a scroll ends with `touchend`.
  if (scrolls) touch('touchmove');
  touch('touchend');
  if (!scrolls) target.click();
}

// A row holds a name, the attributes, the act and whether the menu stays open. The type written
// out in the first row serves the others as well.
it.each([
  ['the label', '', ({ label }: ReturnType<typeof draw>) => label.click(), false],
  ['a tap on the label', '', ({ label }) => tap(label), false],
  ['an entry', '', () => entries()[0].click(), false],
  ['an entry that keeps it open', '', () => entries()[2].click(), true],
  ['a tap elsewhere', '', () => tap(document.body), false],
  ['a scroll', '', () => tap(document.body, { scrolls: true }), true],
  ['an entry, if clicks do not count', '[closeOnClick]="false"', () => entries()[0].click(), true],
])('closes by %s', async (_, attributes, act, staysOpen) => {
  const drawn = draw(attributes);
  expect(panel()).toBeNull();
  // The tap sends touch events and a click, yet has to count as one opening.
  tap(drawn.label);
  expect(entries().map(entry => entry.textContent)).toEqual(['One', 'Two', 'Stay']);
  act(drawn);
  expect(drawn.menu.menuVisible).toBe(staysOpen);
  // The panel stays in the page until its closing animation has ended.
  expect(panel()).not.toBeNull();
  if (!staysOpen) await gone();
});

it('follows the pointer with onHover, and never opens by a click', async () => {
  const { container, label, menu } = draw('onHover');
  label.click();
  expect(menu.menuVisible).toBe(false);
  container.dispatchEvent(new MouseEvent('mouseenter'));
  expect(menu.menuVisible).toBe(true);
  container.dispatchEvent(new MouseEvent('mouseleave'));
  await gone();
});

it.each([
  ['', 'left', 'top', 'bottom'],
  ['position="right"', 'right', 'top', 'bottom'],
  ['reverseDirection', 'left', 'bottom', 'top'],
  ['position="right" reverseDirection', 'right', 'bottom', 'top'],
] as const)('lines up with its label: %s', async (attributes, side, near, edge) => {
  const { container, menu } = draw(attributes);
  menu.open();
  // Measures two gaps, both 0 when the panel fits its label. With `reverseDirection`, for
  // instance, the left edges must meet, and the panel's bottom must touch the label's top.
  const distances = () => {
    const [own, label] = [panel()!, container].map(element => element.getBoundingClientRect());
    return [own[side] - label[side], own[near] - label[edge]].map(Math.round);
  };
  await expect.poll(distances).toEqual([0, 0]);
});

it('is as wide as its label with syncWidth', async () => {
  const { container, menu } = draw('syncWidth');
  menu.open();
  await expect.poll(() => panel()!.offsetWidth).toBe(container.offsetWidth);
});

// The panel goes one above a surrounding z-index, so 1003 gives 1004; with `auto`, a negative one
// or none it falls back to 60.
it.each([
  ['z-index: 1003', '1004'],
  ['z-index: auto', '60'],
  ['z-index: -1', '60'],
  ['', '60'],
])('lies above what it stands in: %s', (style, expected) => {
  const { menu } = draw('', style);
  menu.open();
  expect(getComputedStyle(panel()!).zIndex).toBe(expected);
});

it('is worked by keyboard', async () => {
  const { label, menu } = draw();
  label.focus();
  // Enter on a button triggers a click.
  label.click();
  // Opening moves the focus to the first entry, and Escape must hand it back to the label.
  expect(document.activeElement).toBe(entries()[0]);
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  expect(menu.menuVisible).toBe(false);
  expect(document.activeElement).toBe(label);
  await gone();
});

it('keeps up with its entries, stays when reopened in time, and goes with its screen', async () => {
  const { fixture, menu, show } = draw('[menuVisible]="true"');
  show({ names: ['Three'] });
  expect(entries().map(entry => entry.textContent)).toEqual(['Three', 'Stay']);
  menu.close();
  // Reopens while the closing animation still runs. Once the animations have finished, the panel
  // must still be there: the earlier close may not remove it.
  menu.open();
  await Promise.all(
    panel()!
      .getAnimations()
      .map(animation => animation.finished),
  );
  expect(panel()).not.toBeNull();
  fixture.destroy();
  expect(panel()).toBeNull();
});
