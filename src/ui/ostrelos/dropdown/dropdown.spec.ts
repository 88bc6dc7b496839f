/*
 * Opens a dropdown by clicks, taps and hovering, and checks its list, its state and the focus.
 * `draw` renders the label and two entries, while `list` and `entries` search the whole document,
 * because the open list hangs in the body and not in the rendered host.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrDropdownComponent } from './dropdown.component';

const list = () => document.querySelector<HTMLElement>('.kvr-c-dropdown');
const entries = () => [...document.querySelectorAll<HTMLElement>('.kvr-c-dropdown__list > li > a')];

function draw(attributes = '') {
  // The list is expected one level above this z-index, at 1004.
  const { fixture, host } = render(
    `<div style="z-index: 1003">
      <ostrel-dropdown ${attributes}>
        <ostrel-dropdown-label><button>Open</button></ostrel-dropdown-label>
        <ostrel-dropdown-item><a tabindex="0">One</a></ostrel-dropdown-item>
        <ostrel-dropdown-item remainOpen><a tabindex="0">Stay</a></ostrel-dropdown-item>
      </ostrel-dropdown>
    </div>`,
    {},
    { imports: [OstrelOSModule.forRoot()] },
  );
  // The first child is the wrapping `div`, and the dropdown is the child of that.
  const menu = fixture.debugElement.children[0].children[0].componentInstance as KvrDropdownComponent;
  return { menu, label: host.querySelector('button')!, host, fixture };
}

it('opens above the page, once for each tap, and leaves it when the closing animation has ended', async () => {
  const { menu, label, host } = draw('theme="primary" reverseDirection');
  // A tap sends touch events and then a click. Were both counted, the second would close what the
  // first had opened.
  for (const type of ['touchstart', 'touchend']) label.dispatchEvent(new TouchEvent(type, { bubbles: true }));
  label.click();
  expect(list()!.parentElement).toBe(document.body);
  expect(list()!.style.zIndex).toBe('1004');
  expect([...list()!.classList]).toEqual(
    expect.arrayContaining(['kvr-t-dropdown--primary', 'kvr-c-dropdown--open-reverse', 'kvr-c-dropdown--up']),
  );
  expect(host.querySelector('.kvr-is-dropdown-open')).not.toBeNull();

  // The second entry has `remainOpen`, so choosing it changes nothing; the first one closes the
  // list.
  entries()[1].click();
  expect(menu.dropdownVisible).toBe(true);
  entries()[0].click();
  expect(menu.dropdownVisible).toBe(false);
  // `dropdownVisible` is already false here, yet the list stays in the document until its closing
  // animation ends.
  expect(list()!.className).toContain('kvr-c-dropdown--close-reverse');
  await expect.poll(list).toBeNull();
});

it('opens and closes by taps where a pointer would open it by resting there', () => {
  const { menu, label, host } = draw('onHover');
  const tap = (entersLabel: boolean) => {
    for (const type of ['touchstart', 'touchend']) label.dispatchEvent(new TouchEvent(type, { bubbles: true }));
    // A browser sends 'mouseenter' before the click of a tap that newly enters an element. The
    // first tap must still end with the list open; the next two, without it, close and reopen the
    // list.
    if (entersLabel) host.querySelector('.kvr-c-dropdown__container')!.dispatchEvent(new MouseEvent('mouseenter'));
    label.click();
    return menu.dropdownVisible;
  };
  expect([tap(true), tap(false), tap(false)]).toEqual([true, false, true]);
});

it('has no key that closes it, and so does not hold the focus', () => {
  const { menu, label } = draw();
  label.click();
  expect(document.activeElement).toBe(entries()[0]);
  entries()[0].dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  expect(menu.dropdownVisible).toBe(true);
  expect(document.querySelectorAll('.cdk-focus-trap-anchor[tabindex="0"]').length).toBe(0);
});
