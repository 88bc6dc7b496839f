/*
 * Draws both headers from template texts and checks which parts appear for which state, how a logo
 * in the content replaces the default one, and the styles of menu and login links. Further tests
 * cover the menu trigger and the limits of the lower header. Nearly everything goes through
 * `draw`, which also catches the errors that Angular reports.
 */
import { ErrorHandler } from '@angular/core';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

const slots = [
  'menu-trigger',
  'logo',
  'title',
  'links',
  'icon-items',
  'dropdown-notifications',
  'dropdown-account',
  'logged-out',
];

/**
 * Replaces Angular's error handler by a spy, so that a test can look at errors raised during an
 * update instead of failing on them. `text` collapses white space and drops the first 'Ostrel',
 * leaving just the words that the test itself put in.
 */
function draw<S extends object>(template: string, scope = {} as S) {
  const handleError = vi.fn();
  const drawn = render(template, scope, {
    imports: [OstrelOSModule.forRoot()],
    providers: [{ provide: ErrorHandler, useValue: { handleError } }],
  });
  const text = () => drawn.host.textContent!.replace(/\s+/g, ' ').replace('Ostrel', '').trim();
  return { ...drawn, text, handleError };
}

// The expected words also fix the order of the parts, which follows the header's template and not
// the order of `slots`.
it.each([
  ['<ostrel-header>', 'menu-trigger title logged-out'],
  ['<ostrel-header [alwaysShowLinks]="true">', 'menu-trigger title links logged-out'],
  ['<ostrel-header [isAuth]="true">', 'menu-trigger title links icon-items dropdown-notifications dropdown-account'],
  ['<ostrel-header2>', 'title logged-out'],
  ['<ostrel-header2 [isAuth]="true">', 'title icon-items dropdown-notifications dropdown-account'],
])('%s shows its parts, and another logo in the place of its own and of the title', (tag, expected) => {
  const parts = slots
    .filter(slot => slot !== 'logo')
    .map(slot => `<ostrel-header-${slot}>${slot} </ostrel-header-${slot}>`)
    .join('');
  const logo = '@if (logo) {<ostrel-header-logo>mine </ostrel-header-logo>}';
  // The closing tag is cut from the opening one: '<ostrel-header [isAuth]="true">' gives
  // 'ostrel-header'. The word 'lost' belongs to no slot and must not appear in the result.
  const { host, show, text } = draw(`${tag}${parts}${logo}lost</${tag.slice(1).split(/[ >]/)[0]}>`, { logo: false });
  expect(text()).toBe(expected);
  expect(host.querySelector('ostrel-vector-icon')).not.toBeNull();
  show({ logo: true });
  // The logo comes last in the markup but shows up where the title was: 'title logged-out' turns
  // into 'mine logged-out'.
  expect(text()).toBe(expected.replace('title', 'mine'));
  expect(host.querySelector('ostrel-vector-icon')).toBeNull();
  show({ logo: false });
  expect(text()).toBe(expected);
});

it.each(['', 'kvr-c-header__menu--icons'])('marks the active item of a menu (%s)', kind => {
  const { host } = draw(
    `<ostrel-header [isAuth]="true"><ostrel-header-links><ul class="kvr-c-header__menu ${kind}">
      <li class="kvr-c-header__menu-item--active"><a>Here</a></li><li><a>There</a></li>
    </ul></ostrel-header-links></ostrel-header>`,
  );
  // Compares computed styles, so the test needs the real stylesheet to be applied.
  const lines = [...host.querySelectorAll('li > a')].map(link => getComputedStyle(link).borderBottom);
  expect(lines[0]).toBe('2px solid rgb(0, 168, 200)');
  expect(lines[1]).not.toBe(lines[0]);
});

it('tells clicks on its trigger, which wide screens show only when asked', () => {
  const clicks: Event[] = [];
  const { host, show } = draw('<ostrel-header [sideNavTriggerOnLarge]="wide" (menuClick)="clicks.push($event)" />', {
    clicks,
    wide: false as unknown,
  });
  const trigger = host.querySelector<HTMLElement>('.kvr-c-header__bar-sidenav-button')!;
  expect(trigger.classList.contains('hide-for-large')).toBe(true);
  // Only what `Number` turns into 1 counts: true and 1 do, while the text 'true' becomes NaN and
  // leaves the trigger hidden on wide screens.
  for (const [wide, hides] of [
    [true, false],
    ['true', true],
    [1, false],
  ] as const) {
    show({ wide });
    expect(trigger.classList.contains('hide-for-large')).toBe(hides);
  }
  trigger.click();
  expect(clicks).toHaveLength(1);
});

it.each(['ostrel-header', 'ostrel-header2'])('gives the link of a logged-out %s room at its sides', tag => {
  const { host } = draw(`<${tag}><ostrel-header-logged-out><a href="#">Log in</a></ostrel-header-logged-out></${tag}>`);
  // The padding depends on the width at which the test runs: 24px from 48em upwards, 16px below.
  const room = matchMedia('(min-width: 48em)').matches ? '24px' : '16px';
  expect(getComputedStyle(host.querySelector('a')!).padding).toBe(`0px ${room}`);
});

it('has room for three icons in the lower header', () => {
  const icons =
    '<ostrel-header-icon-items>@for (icon of icons; track icon) {<b><ostrel-icon icon="add" /></b>}</ostrel-header-icon-items>';
  const { handleError, show } = draw(`<ostrel-header2 [isAuth]="true">${icons}</ostrel-header2>`, { icons: [1, 2, 3] });
  expect(handleError).not.toHaveBeenCalled();
  // The fourth icon arrives through an update; the error then goes to the error handler, and
  // `show` itself does not throw.
  show({ icons: [1, 2, 3, 4] });
  expect(handleError.mock.calls[0][0].message).toContain('currently 3.');
});

it('has no room for an avatar there', () => {
  const avatar = '<ostrel-header-logged-out><ostrel-avatar>al</ostrel-avatar></ostrel-header-logged-out>';
  // Unlike the surplus icon, an avatar makes the drawing itself throw, so the error handler is not
  // asked here.
  expect(() => draw(`<ostrel-header2>${avatar}</ostrel-header2>`)).toThrow('Avatar component disallowed in ostrel-header2');
});
