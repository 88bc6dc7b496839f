/*
 * Tests tab groups in a browser: selection, guards, tabs that come and go, the keyboard, and
 * labels that overflow into a menu. Most tests start with `draw`, which renders a group, logs its
 * events and returns helpers that read the result from the DOM. Rendering is explicit there, so a
 * click takes effect in what a test reads once `shown` has been called.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { SolvanceClickService, SolvanceResizeService, SolvanceTouchService } from '../styling';
import { SolvanceTabsModule } from './tabs.module';

/**
 * `scope` is spread last, so a test can replace `names`, `off` or `info`, or add the values that
 * its `attributes` refer to.
 */
function draw(attributes = '', scope: object = {}, names = ['a', 'b', 'c', 'd']) {
  const events: unknown[] = [];
  // Both outputs write to the same list, so `events` also shows the order in which they fire.
  const log = (event: unknown) => {
    events.push(event);
    return true;
  };
  const drawn = render(
    `<solvance-tab-group ${attributes} (onChange)="log($event)" (selectedIndexChange)="log($event)">
      @for (name of names; track name) {
        <solvance-tab [isDisabled]="off === name" [isInfo]="info === name">
          <ng-template solvance-tab-label>{{ name }}</ng-template>
          <solvance-tab-content>About {{ name }}</solvance-tab-content>
        </solvance-tab>
      }
    </solvance-tab-group>`,
    { names, off: '', info: '', log, ...scope },
    { imports: [SolvanceTabsModule], providers: [SolvanceClickService, SolvanceResizeService, SolvanceTouchService] },
  );
  // Queried anew on each call, as labels come and go between renders.
  const labels = () => [...drawn.host.querySelectorAll<HTMLElement>('[role=tab]')];
  /** The marked label and the content shown. */
  const shown = () => {
    // Renders first, so that a test can read the result straight after a click. With no marked
    // label the text starts with "undefined".
    drawn.show();
    const marked = drawn.host.querySelector('.solvance-tabs--active')?.textContent?.trim();
    return `${marked}: ${drawn.host.querySelector('.solvance-tabs--content')?.textContent?.trim()}`;
  };
  const press = (key: string) => {
    // The key goes to whatever has the focus, so a test has to focus a label first. It bubbles, so
    // listeners on elements around the label receive it too.
    document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    drawn.show();
  };
  return { ...drawn, events, labels, shown, press };
}

it('shows the tab that is asked for before it is drawn, and then the one clicked', () => {
  const { events, labels, shown } = draw('[selectedIndex]="2"');
  expect(shown()).toBe('c: About c');
  labels()[1].click();
  expect(shown()).toBe('b: About b');
  // Each switch leaves two entries, and the first selection counts as a switch: one pair for index
  // 2, one for index 1.
  expect(events).toEqual([true, 2, true, 1]);
});

/**
 * An OnPush owner whose group appears only once the signal is set. After that render nothing in
 * the owner changes again, so the group has to get its mark without the owner's help.
 */
@Component({
  imports: [SolvanceTabsModule],
  template: `@if (isReady()) {
    <solvance-tab-group
      ><solvance-tab><ng-template>a</ng-template></solvance-tab></solvance-tab-group
    >
  }`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class LateTabs {
  readonly isReady = signal(false);
}

it('marks its first tab also for an owner that is not rendered again', async () => {
  TestBed.configureTestingModule({ providers: [SolvanceResizeService] });
  const fixture = TestBed.createComponent(LateTabs);
  // Leaves rendering to Angular's own scheduling; calling detectChanges by hand would add the very
  // checks that this test must do without.
  fixture.autoDetectChanges();
  fixture.componentInstance.isReady.set(true);
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelector('[role=tab]').ariaSelected).toBe('true');
});

it('asks both guards, the second only if the first agrees, and a refusal leaves mark and content alone', () => {
  const asked: string[] = [];
  // `push` returns the new length, which is at least 1 here, so the result is that of the
  // comparison: the first guard refuses only index 1, the second only index 2.
  const first = (index: number) => asked.push(`first ${index}`) && index !== 1;
  const second = (index: number) => asked.push(`second ${index}`) && index !== 2;
  const { shown, show } = draw('[selectedIndex]="index" [tabSwitch]="first" [onTabSwitch]="second"', { index: 0, first, second });
  for (const index of [1, 2, 3]) {
    show({ index } as object);
    expect(shown()).toBe(index === 3 ? 'd: About d' : 'a: About a');
  }
  // There is no "second 1", because the first guard had already refused. Index 2 reaches the
  // second guard and fails there, and the initial index 0 is asked about as well.
  expect(asked).toEqual(['first 0', 'second 0', 'first 1', 'first 2', 'second 2', 'first 3', 'second 3']);
});

it('keeps off disabled tabs and those that only inform', () => {
  const { events, labels, shown } = draw('', { off: 'b', info: 'c' });
  // Drops what the first selection logged, so that only the clicks could leave entries.
  events.length = 0;
  labels()[1].click();
  labels()[2].click();
  expect(shown()).toBe('a: About a');
  expect(events).toEqual([]);
});

// Both start with c at index 2. Without a, c moves to index 1 and stays open; without c and d, the
// group has to fall back to a.
it.each([
  ['keeps its tab when another goes', ['b', 'c', 'd'], 'c: About c'],
  ['shows the first when the shown tab goes', ['a', 'b'], 'a: About a'],
])('%s, also the second time', async (_, names, expected) => {
  const { shown, show } = draw('[selectedIndex]="2"');
  show({ names: names });
  await expect.poll(shown).toBe(expected);
  // Now `b, c, d` becomes `c, b`, and `a, b` becomes `b, a`. The open tab changes its index in
  // both cases, so a group that held on to the index instead of the tab would show the wrong one.
  show({ names: names.slice(0, 2).reverse() });
  await expect.poll(shown).toBe(expected);
});

it('is worked by keyboard', () => {
  const { labels, press, shown } = draw();
  // Only the selected label can be reached with the Tab key; the arrows lead to the others.
  expect(labels().map(label => label.tabIndex)).toEqual([0, -1, -1, -1]);
  labels()[0].focus();
  // From a, the left arrow wraps round to d and then goes on to c. The arrows move only the focus,
  // so a stays open until Enter is pressed.
  press('ArrowLeft');
  press('ArrowLeft');
  expect(shown()).toBe('a: About a');
  press('Enter');
  expect(shown()).toBe('c: About c');
  // End goes to d, the right arrow wraps round to a, and the space key selects just as Enter does.
  press('End');
  press('ArrowRight');
  press(' ');
  expect(shown()).toBe('a: About a');
});

it('keeps in its row the labels that fit, measured again when the window changes, and the others in a menu', async () => {
  const { host, labels, show, shown } = draw('handleOverflow tabWidth="100" moreLabel="All"');
  // A changed style fires no resize event on the window, so it is sent by hand.
  const widen = (width: number) => {
    host.style.width = `${width}px`;
    window.dispatchEvent(new Event('resize'));
  };
  // A width has no effect on an inline element.
  host.style.display = 'block';
  // With a tabWidth of 100, four tabs need 400 pixels: too many for 350, but no trouble for the
  // 600 set at the end.
  widen(350);
  await expect.poll(() => labels().length).toBeLessThan(4);
  // The number that fits is read, not assumed; the menu must then hold exactly the names from this
  // index on.
  const fitting = labels().length;

  const more = () => host.querySelector<HTMLElement>('solvance-menu button');
  // The menu's code arrives by a dynamic import, so its button shows up some time later. Each
  // attempt renders again before it looks.
  await expect
    .poll(() => {
      show();
      return more()?.textContent?.trim();
    })
    .toBe('All');
  more()?.click();
  const entries = [...document.querySelectorAll<HTMLElement>('.solvance-tabs__more-item')];
  expect(entries.map(entry => entry.textContent?.trim())).toEqual(['a', 'b', 'c', 'd'].slice(fitting));
  entries.at(-1)?.focus();
  // Unlike the bare events that `press` dispatches, this key press brings its default action, such
  // as Enter clicking a focused button. The check for an open menu below depends on that.
  await userEvent.keyboard('{Enter}');
  expect(shown()).toContain('About d');
  // The key must not press the "more" button, too, which now has the focus.
  expect(document.querySelector('.solvance-menu--open')).toBeNull();

  widen(600);
  await expect.poll(() => labels().length).toBe(4);
  expect(host.querySelector('solvance-menu')).toBeNull();
});
