import { MediaMatcher } from '@angular/cdk/layout';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { render } from '~/testing';
import { SolvanceIconModule } from '../icon';
import { SolvanceHeaderModule } from './header.module';

function draw(attributes = '', content = '', scope: object = {}) {
  const events: string[] = [];
  const handleError = vi.fn();
  const phone = Object.assign(new EventTarget(), { matches: false });
  const drawn = render(
    `<solvance-header ${attributes} (onOpen)="log('open')" (onClose)="log('close')" (menuClick)="log('menu')">${content}</solvance-header>`,
    { log: (event: string) => events.push(event), ...scope },
    {
      imports: [SolvanceHeaderModule, SolvanceIconModule],
      providers: [
        provideRouter([{ path: '**', children: [] }]),
        { provide: ErrorHandler, useValue: { handleError } },
        { provide: MediaMatcher, useValue: { matchMedia: () => phone } },
      ],
    },
  );
  const click = (part: string) => {
    drawn.host.querySelector<HTMLElement>(`.solvance-header__${part}`)?.click();
    drawn.show();
  };
  const isOpen = () => !!drawn.host.querySelector('.solvance-header__side-nav--active');
  return { ...drawn, click, events, handleError, isOpen, phone };
}

afterEach(() => (document.body.style.overflow = ''));

it('opens and closes the side navigation, and holds the page still meanwhile', () => {
  const { click, events, isOpen } = draw();
  click('bar-sidenav-button');
  expect([isOpen(), document.body.style.overflow]).toEqual([true, 'hidden']);
  click('side-nav__overlay');
  expect([isOpen(), document.body.style.overflow]).toEqual([false, 'auto']);
  expect(events).toEqual(['open', 'menu', 'close', 'menu']);
});

it('closes it quietly when another page comes', async () => {
  const { click, events, isOpen } = draw();
  click('bar-sidenav-button');
  events.length = 0;
  await TestBed.inject(Router).navigateByUrl('/elsewhere');
  expect([isOpen(), document.body.style.overflow, events.length]).toEqual([false, 'auto', 0]);
});

it('leaves no page behind that cannot scroll', () => {
  const { click, fixture } = draw();
  click('bar-sidenav-button');
  fixture.destroy();
  expect(document.body.style.overflow).toBe('auto');
});

it('shows its own logo, sized for the screen, unless it gets one', () => {
  const { host, phone, show } = draw('', '@if (logo) {<solvance-header-logo>Mine</solvance-header-logo>}', { logo: false });
  const image = () => host.querySelector('img');
  expect(image()?.style.height).toBe('var(--small-5)');
  phone.matches = true;
  phone.dispatchEvent(new Event('change'));
  expect(image()?.style.height).toBe('var(--small-4)');
  show({ logo: true } as object);
  expect([image(), host.querySelector('.solvance-header__bar-logo')?.textContent]).toEqual([null, 'Mine']);
  show({ logo: false } as object);
  expect(image()).not.toBeNull();
});

it('complains about a fourth icon', () => {
  const icons = '@for (icon of icons; track icon) {<solvance-icon />}';
  const { handleError, show } = draw('isAuth', `<solvance-header-icon-items>${icons}</solvance-header-icon-items>`, {
    icons: [1, 2, 3],
  });
  expect(handleError).not.toHaveBeenCalled();
  show({ icons: [1, 2, 3, 4] } as object);
  expect(handleError.mock.calls[0][0].message).toContain('Maximum number of allowed header icons exceeded.');
});

it.each([
  ['', 'out'],
  ['alwaysShowLinks', 'linksout'],
  ['isAuth', 'linksaccount'],
  ['isAuth sideNavTriggerOnLarge="false"', 'account'],
])('shows with <solvance-header %s> only %s', (attributes, text) => {
  const parts = { links: 'links', 'dropdown-account': 'account', 'logged-out': 'out' };
  const content = Object.entries(parts).map(([part, name]) => `<solvance-header-${part}>${name}</solvance-header-${part}>`);
  expect(draw(attributes, content.join('')).host.textContent?.replace(/\s/g, '')).toBe(text);
});
