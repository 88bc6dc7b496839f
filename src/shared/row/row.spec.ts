import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { render } from '~/testing';
import { MultilineButtonModule } from './multiline-button.module';

function draw(attributes: string, content = '') {
  const clicked = vi.fn();
  const checked = vi.fn();
  const { host, show } = render(
    `<app-multiline-button ${attributes} (buttonClicked)="clicked($event)" (buttonChecked)="checked($event)">
      ${content}
    </app-multiline-button>`,
    { clicked, checked },
    { imports: [MultilineButtonModule], providers: [provideRouter([])] },
  );
  const part = (name: string) => host.querySelector<HTMLElement>(`.app-multiline-button__${name}`);
  return { host, show, clicked, checked, part };
}

it.each([
  ['the default arrow', '', 'icon-wrapper', 'headers'],
  ['another icon', 'iconName="check-outline"', 'headers', 'icon-wrapper'],
  ['no icon', 'iconName=""', 'headers', 'icon-wrapper'],
])('reacts with %s to one of its two parts only', (_, icon, active, idle) => {
  const { clicked, part } = draw(`${icon} id="" mainText="English" [returnOnClickedEvent]="true"`);
  part(idle)?.click();
  expect(clicked).not.toHaveBeenCalled();
  part(active)?.click();
  part(active)?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  expect(clicked.mock.calls).toEqual([['English'], ['English']]);
  expect([part(active)?.getAttribute('role'), part(idle)?.getAttribute('role')]).toEqual(['button', null]);
});

it.each([
  ['view/1', '/tasks/list/view/1'],
  ['/tasks/add', '/tasks/add'],
])('leads to %s', async (link, url) => {
  @Component({ imports: [MultilineButtonModule], template: `<app-multiline-button link="${link}" />` })
  class ScreenComponent {}
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', component: ScreenComponent }])] });
  const { routeNativeElement } = await RouterTestingHarness.create('/tasks/list');
  routeNativeElement?.querySelector<HTMLElement>('[role=link]')?.click();
  await expect.poll(() => TestBed.inject(Router).url).toBe(url);
});

it('tells the state that its check button had before the tap', () => {
  const { host, show, checked } = draw('[checkable]="true" mainText="Vitamin D"');
  const button = host.querySelector('button');
  for (const state of ['true', 'false']) {
    button?.click();
    show();
    expect(button?.getAttribute('aria-checked')).toBe(state);
  }
  expect(checked.mock.calls).toEqual([[false], [true]]);
});

it('has room for either an avatar or a check button', () => {
  expect(draw('avatarTitle="AL"').part('left-side')?.textContent?.trim()).toBe('AL');
  TestBed.resetTestingModule();
  expect(draw('avatarTitle="AL" [checkable]="true"').part('left-side')?.childElementCount).toBe(0);
});

it('cuts off no date on a narrow phone', () => {
  const { host, part } = draw('iconName="" midText="Wednesday, September 30, 2026 at 12:00 PM"');
  host.style.width = '250px';
  expect(part('mid-text')?.scrollWidth).toBe(part('mid-text')?.clientWidth);
});

it.each([
  ['subTextContent="x"', 'own'],
  ['subTextContent="x" subText="plain"', 'plain'],
  ['', ''],
])('shows with %s the last line %j', (attributes, text) => {
  const { part } = draw(attributes, '<ng-template appSubTextContent>own</ng-template>');
  expect(part('headers')?.textContent?.trim()).toBe(text);
});
