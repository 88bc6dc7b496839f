import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { shortenTitle } from './app-nav.component';
import { processNavigationItems } from './navigation-item';
import type { KvrRailDirective } from './rail.directive';

@Component({ template: '' })
class PageComponent {}

const top = [
  { name: 'Home', path: '/' },
  { name: 'Reports', path: '/reports', icon: 'folder' },
  { name: 'Help', path: 'https://help.example', active: true },
  { name: 'Group', path: '' },
];

async function draw(template: string, url: string) {
  const heard: string[] = [];
  const drawn = render(
    template,
    { top, tierMode: false, log: (event: string) => heard.push(event) },
    { imports: [OstrelOSModule.forRoot()], providers: [provideRouter([{ path: '**', component: PageComponent }])] },
  );
  drawn.fixture.autoDetectChanges();
  const go = async (to: string) => {
    await TestBed.inject(Router).navigateByUrl(to);
    await drawn.fixture.whenStable();
  };
  await go(url);
  const rail = drawn.fixture.debugElement.children[0].componentInstance as KvrRailDirective;
  const nav = () => drawn.host.querySelector<HTMLElement>('nav')!;
  const current = () => [...drawn.host.querySelectorAll('[class*="nav-item--active"] a')].map(link => link.getAttribute('href'));
  return { ...drawn, heard, go, rail, nav, current };
}

it('copies entries and tells routes from other sites', () => {
  const flags = processNavigationItems(['/', '/home', 'a//b', 'https://a.example'].map(path => ({ name: '', path })));
  expect(flags.map(({ external, exact }) => [external, exact])).toEqual([
    [false, true],
    [false, false],
    [true, false],
    [true, false],
  ]);
});

it.each([
  ['Three word title', 'Three word title'],
  ['Quarterly plan review summary', 'Quarterly plan review...'],
  ['x'.repeat(30) + ' ' + 'y'.repeat(29), 'x'.repeat(30) + ' ' + 'y'.repeat(19) + '...'],
  ['a b c d ' + 'e'.repeat(52), 'a b c d ' + 'e'.repeat(42) + '...'],
])('shortens "%s"', (title, short) => expect(shortenTitle(title)).toBe(short));

describe.each(['ostrel-app-nav', 'ostrel-side-nav2', 'ostrel-icon-navigation'])('%s', name => {
  beforeEach(() => vi.spyOn(console, 'warn').mockReturnValue());

  it('shows its panel on its own routes, and marks the current one', async () => {
    const { nav, go, current } = await draw(`<${name} [topNavigation]="top">Page</${name}>`, '/reports/2020');
    expect(getComputedStyle(nav()).display).toBe('flex');
    expect(current()).toEqual(['/reports', 'https://help.example']);
    await go('/');
    expect(current()).toEqual(['/', 'https://help.example']);
    await go('/elsewhere');
    expect(getComputedStyle(nav()).display).toBe('none');
  });

  it.each([
    ['show', '/elsewhere', 'flex'],
    ['hide', '/reports', 'none'],
  ])('may be told to %s it', async (state, url, display) => {
    const { nav } = await draw(`<${name} forceState="${state}" [topNavigation]="top" />`, url);
    expect(getComputedStyle(nav()).display).toBe(display);
  });

  it('tells of each move but those by input, and takes the height of the header above', async () => {
    const { rail, heard, host } = await draw(
      `<${name} sideNavExpanded [topNavigation]="top" (navOpen)="log('open')" (navClose)="log('close')" />
      <ostrel-header style="display: block; height: 70px" />`,
      '/',
    );
    rail.open();
    rail.close();
    rail.close();
    host.querySelector('button')!.click();
    expect(heard).toEqual(['close', 'open']);
    expect(host.querySelector<HTMLElement>(`${name} > div`)!.style.height).toBe('calc(-70px + 100vh)');
  });
});

it('leaves the clicks on a page to the page', async () => {
  const { host } = await draw('<ostrel-app-nav [topNavigation]="top"><input type="checkbox" /></ostrel-app-nav>', '/');
  const box = host.querySelector('input')!;
  box.click();
  expect(box.checked).toBe(true);
});

it('toggles groups, and closes by a link, but not in a tree', async () => {
  const { host, rail, heard, show, fixture } = await draw(
    `<ostrel-app-nav [tierMode]="tierMode" [topNavigation]="top" (itemToggled)="log($event.index)" (navClose)="log('close')" />`,
    '/',
  );
  const press = (text: string) => [...host.querySelectorAll('a')].find(link => link.textContent!.includes(text))!.click();
  rail.open();
  await fixture.whenStable();
  press('Group');
  press('Reports');
  expect(heard).toEqual([3, 'close']);
  show({ tierMode: true });
  rail.open();
  await fixture.whenStable();
  press('Reports');
  expect(heard).toEqual([3, 'close']);
});
