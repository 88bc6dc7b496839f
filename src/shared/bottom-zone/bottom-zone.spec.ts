import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { BottomZoneModule } from './bottom-zone.module';

const providers = [provideRouter([{ path: '**', children: [] }])];

it.each([
  ['', '/'],
  ['buttonRouterLink="/tasks/add"', '/tasks/add'],
])('tells taps also while its button is drawn as disabled, and with %j ends at %s', async (link, url) => {
  const clicked = vi.fn();
  const { host } = render(
    `<app-bottom-zone [showButton]="true" buttonText="Save" [buttonDisabled]="true" ${link} (buttonClicked)="clicked($event)" />`,
    { clicked },
    { imports: [BottomZoneModule], providers },
  );
  const button = host.querySelector('button')!;
  // Other tests may have left the page long.
  button.scrollIntoView();
  const { x, y, width, height } = button.getBoundingClientRect();
  // Clicks the element that a finger would touch in the middle of the button.
  await userEvent.click(document.elementFromPoint(x + width / 2, y + height / 2)!);
  expect(clicked.mock.calls).toEqual([[true]]);
  await expect.poll(() => TestBed.inject(Router).url).toBe(url);
});
