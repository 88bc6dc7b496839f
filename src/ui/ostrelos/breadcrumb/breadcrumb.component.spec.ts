/*
 * Renders both trail components through the library module with a real router, and compares what
 * they draw with what a reader should see. A table of templates covers the sources of the trail,
 * and a separate test drives the switch between the row of section links and the select. That test
 * reads computed styles and box widths, so it needs an environment with real layout.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

@Component({ template: '' })
class PageComponent {}

/**
 * Renders a template beside routes where `health` and `health/notes` carry labels. The wildcard
 * route lets a test navigate to paths such as `/b` without an error.
 */
function draw(template: string, scope: object = {}) {
  const health = { path: 'health', data: { breadcrumb: 'Health' }, children: [] as object[] };
  health.children.push({ path: 'notes', component: PageComponent, data: { breadcrumb: 'Notes' } });
  vi.spyOn(console, 'warn').mockReturnValue();
  const drawn = render(template, scope as Record<string, unknown>, {
    imports: [OstrelOSModule.forRoot()],
    providers: [provideRouter([health, { path: '**', component: PageComponent }])],
  });
  // Lets changes that come from the router reach the view without an explicit call for each.
  drawn.fixture.autoDetectChanges();
  const text = () => drawn.host.textContent!.replace(/\s+/g, ' ').trim();
  return { ...drawn, text };
}

it.each([
  ['the given trail', '<ostrel-breadcrumb-nav [data]="data" />', 'HomeHere'],
  ['no trail', '<ostrel-breadcrumb-nav [data]="null" />', ''],
  ['what the page gives', '<ostrel-breadcrumb-nav><b>Own</b></ostrel-breadcrumb-nav>', 'Own'],
  ['the trail of the routes', '<ostrel-breadcrumb-nav />', 'Health > Notes'],
  ['it beside mere text', '<ostrel-breadcrumb-nav>You are here:</ostrel-breadcrumb-nav>', 'You are here:Health > Notes'],
  ['nothing without links', '<ostrel-breadcrumb [sectionLinkNavigation]="[]" />', ''],
])('shows %s', async (_, template, expected) => {
  const data = [
    { label: 'Home', url: '/' },
    { label: 'Here', url: '/here' },
  ];
  const { text, host, fixture } = draw(template, { data });
  // The navigation has to follow the rendering: the trail component subscribes when it is created,
  // and the service's emitter doesn't replay earlier trails.
  await TestBed.inject(Router).navigateByUrl('/health/notes');
  await fixture.whenStable();
  // `textContent` includes the titles of SVG icons, which nobody sees.
  host.querySelectorAll('title').forEach(title => title.remove());
  expect(text()).toBe(expected);
});

it('turns the links into a select where they are as wide as their column', async () => {
  const links = ['/a', '/b', '/c'].map(path => ({ name: path, path }));
  const { host, fixture, show } = draw(
    `<div [style.width.px]="width"><ostrel-breadcrumb [sectionLinkNavigation]="links" /></div>`,
    { links, width: 1200 },
  );
  await TestBed.inject(Router).navigateByUrl('/b');
  const visible = () =>
    ['list', 'dropdown'].filter(
      part => getComputedStyle(host.querySelector(`.kvr-c-breadcrumb__section-link__${part}`)!).visibility === 'visible',
    );
  await expect.poll(visible).toEqual(['list']);
  const items = [...host.querySelectorAll('ostrel-list-item')];
  const total = items.reduce((sum, item) => sum + item.getBoundingClientRect().width, 0);
  const resize = async (column: number) => {
    host.querySelector<HTMLElement>('.kvr-c-breadcrumb__section-link-wrapper')!.style.cssText =
      `flex: none; max-width: none; width: ${column}px`;
    window.dispatchEvent(new Event('resize'));
    await fixture.whenStable();
  };
  // A total of 300.4 gives a column of 300, and a total of exactly 300 also gives 300. The links
  // fit only where their width is below the room, so both cases must show the select.
  await resize(Math.floor(total));
  await expect.poll(visible).toEqual(['dropdown']);
  // The extra pixel keeps the column wider than the links even when the total is a whole number:
  // 300 gives 301.
  await resize(Math.ceil(total) + 1);
  await expect.poll(visible).toEqual(['list']);
  // The first links were processed before the navigation. A copied array makes `ngOnChanges` run
  // again, now at `/b`, so the select can name that link.
  show({ links: [...links] });
  await expect.poll(visible).toEqual(['list']);
  expect(host.querySelector('.kvr-c-multi-select__toggle')!.textContent).toContain('/b');
});
