/*
 * Drives a drawer in a real document with clicks and touches, and compares the outputs it sent, in
 * order, with the backdrop, the focus and the panel. `draw` builds the page and collects the
 * outputs in `heard`, `touch` plays a tap or a swipe, and `rest` waits until the drawer accepts
 * another toggle.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrDrawerContainerComponent } from './drawer-container.component';

const backdrop = () => document.querySelector<HTMLElement>('.kvr-u-backdrop');
/**
 * Longer than the 100 milliseconds in which `toggleDrawer` ignores a second call.
 */
const rest = () => new Promise(resolve => setTimeout(resolve, 110));

function draw(attributes = '') {
  const heard: string[] = [];
  const { fixture, host } = render(
    `<ostrel-drawer-container ${attributes} (drawerOpen)="log('open')" (drawerClose)="log('close')" (drawerDestroy)="log('gone')">
      <ostrel-drawer #drawer><a href="#">Inside</a></ostrel-drawer>
      <ostrel-drawer-content><button (click)="drawer.toggleDrawer()">Menu</button></ostrel-drawer-content>
    </ostrel-drawer-container>`,
    { log: (event: string) => heard.push(event) },
    { imports: [OstrelOSModule.forRoot()] },
  );
  // From here on clicks update the page by themselves, so the tests need no explicit change
  // detection.
  fixture.autoDetectChanges();
  const container = fixture.debugElement.children[0].componentInstance as KvrDrawerContainerComponent;
  const panel = host.querySelector<HTMLElement>('.kvr-c-drawer')!;
  return { fixture, host, heard, container, panel, menu: host.querySelector('button')! };
}

/** Sends the events of a touch. False if the last one was cancelled, which keeps a browser from sending a click. */
function touch(element: Element, ...moves: string[]) {
  const send = (type: string) => element.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, composed: true }));
  // The events go out in order and `pop` takes the answer to the last: with 'touchmove' given,
  // three are sent and the result is that of 'touchend'.
  return ['touchstart', ...moves, 'touchend'].map(send).pop();
}

it('opens by a button, whose click does not close it again, and closes by the next one beside it', async () => {
  const { menu, panel, host, heard } = draw();
  expect(panel.getAttribute('aria-hidden')).toBe('true');
  expect(getComputedStyle(panel).visibility).toBe('hidden');
  // A click sent by script does not move the focus, so the button must have it beforehand to be
  // remembered as the opener.
  menu.focus();
  menu.click();
  expect(heard).toEqual(['open']);
  expect(panel.getAttribute('aria-hidden')).toBe('false');
  await expect.poll(() => document.activeElement).toBe(panel);
  // Without this pause the click on the backdrop below would fall within the guard time and be
  // dropped.
  await rest();
  // The path of this click includes the panel, so the drawer stays open.
  host.querySelector<HTMLElement>('ostrel-drawer a')!.click();
  expect(heard).toEqual(['open']);
  backdrop()!.click();
  expect(heard).toEqual(['open', 'close']);
  expect(backdrop()).toBeNull();
  // The focus was inside the panel when it closed, and so went back to the button.
  expect(document.activeElement).toBe(menu);
});

it('closes by a tap that presses nothing else, but not by a swipe', () => {
  const { container, heard } = draw();
  // Opening through the container leaves the drawer's `lastToggle` at minus infinity, so a tap may
  // close it at once, without `rest`.
  container.open();
  touch(backdrop()!, 'touchmove');
  expect(heard).toEqual(['open']);
  // False because the drawer cancels a 'touchend' on the backdrop, so that no click follows and
  // hits what lay beneath.
  expect(touch(backdrop()!)).toBe(false);
  expect(heard).toEqual(['open', 'close']);
});

it('leaves the page usable beside it where it is told to', () => {
  const { container, heard } = draw('disableOverlay ignoreOutsideClicks');
  container.open();
  expect(backdrop()).toBeNull();
  document.body.click();
  // True, since `leaveBy` returns before it could cancel the event.
  expect(touch(document.body)).toBe(true);
  expect(heard).toEqual(['open']);
});

it('takes its backdrop along when it leaves the page', () => {
  const { container, fixture, heard } = draw();
  container.open();
  // Changed while the backdrop is showing: `close` would now leave it there, but `ngOnDestroy`
  // hides it whatever the flag says. Destroying sends 'gone' without a 'close' before it.
  container.disableOverlay = true;
  fixture.destroy();
  expect(backdrop()).toBeNull();
  expect(heard).toEqual(['open', 'gone']);
});

it('shows all of what opens from it, and stays open for a choice there', async () => {
  const { fixture, host } = render(
    `<ostrel-drawer-container>
      <ostrel-drawer>
        <ostrel-select label="Unit" [popupDropdown]="true"><ostrel-option value="Drop">Drop</ostrel-option></ostrel-select>
        <ostrel-datepicker dateLabel="From" />
        <ostrel-dropdown>
          <ostrel-dropdown-label><button>More</button></ostrel-dropdown-label>
          <ostrel-dropdown-item><a href="#">Print</a></ostrel-dropdown-item>
        </ostrel-dropdown>
      </ostrel-drawer>
    </ostrel-drawer-container>`,
    {},
    { imports: [OstrelOSModule.forRoot()] },
  );
  fixture.autoDetectChanges();
  const container = fixture.debugElement.children[0].componentInstance as KvrDrawerContainerComponent;
  container.open();
  const drawer = host.querySelector<HTMLElement>('.kvr-c-drawer')!;
  // Waits for the panel to finish sliding in, since the positions measured below would otherwise
  // still change.
  await expect.poll(() => drawer.getBoundingClientRect().left).toBe(0);
  await rest();
  for (const [opener, opened] of [
    ['.kvr-c-multi-select__toggle', '.kvr-c-multi-select__dropdown-box'],
    ['.kvr-c-datepicker [aria-haspopup]', '.kvr-c-datepicker__calendar'],
    ['ostrel-dropdown button', '.kvr-c-dropdown'],
  ]) {
    host.querySelector<HTMLElement>(opener)!.click();
    // Tests four points, 5 pixels inside the corners, for what lies on top there. A box from 0 to
    // 200 across and 100 to 300 down is tested at 5 and 195 by 105 and 295. If an edge of the
    // drawer clips it or something covers it, a point finds a foreign element. A panel not yet in
    // the page counts as not whole, so the poll goes on.
    const isWhole = () => {
      const panel = document.querySelector(opened);
      const { left, right, top, bottom } = panel?.getBoundingClientRect() ?? new DOMRect();
      const corners = [left + 5, right - 5].flatMap(x => [top + 5, bottom - 5].map(y => document.elementFromPoint(x, y)));
      return !!panel && corners.every(corner => panel.contains(corner));
    };
    await expect.poll(isWhole).toBe(true);
    // Makes a choice in the select where its box is present; the optional call lets the other
    // rounds pass without one.
    document.querySelector<HTMLElement>('.kvr-c-multi-select__dropdown-box input')?.click();
    expect(container._drawerOpen).toBe(true);
  }
});
