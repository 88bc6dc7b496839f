import { MediaMatcher } from '@angular/cdk/layout';
import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { OstrelOSModule } from 'ostrelos-ui-components';
import { render } from '~/testing';
import { MediaQueryWatcherService } from '../media-query-watcher.service';
import { AppSharedComponentsModule } from './app-shared-components.module';

const dialogText = (): string | undefined => document.querySelector('.kvr-c-modal.visible')?.textContent?.replace(/\s+/g, ' ');

it.each([
  ['<ostrel-app-reference-modal #dialog team="green" />', 'QVD or PAY'],
  ['<ostrel-app-reference-modal #dialog team="" />', '3 letters followed by'],
  ['<ostrel-app-acting-on-behalf-modal #dialog />', 'authority document'],
])('%s opens, and closes by its button', async (dialog, text) => {
  const { host, fixture } = render(
    `${dialog}<button (click)="dialog.open()">Open</button>`,
    {},
    {
      imports: [AppSharedComponentsModule],
      providers: [provideRouter([]), importProvidersFrom(OstrelOSModule.forRoot())],
    },
  );
  fixture.autoDetectChanges();
  host.querySelector<HTMLElement>(':scope > button')?.click();
  await expect.poll(dialogText).toContain(text);
  document.querySelector<HTMLElement>('.kvr-c-modal__actions button')?.click();
  await expect.poll(dialogText).toBeUndefined();
});

it('tells whether the screen is narrow, now and at each change', () => {
  const query = Object.assign(new EventTarget(), { matches: true });
  TestBed.configureTestingModule({ providers: [{ provide: MediaMatcher, useValue: { matchMedia: () => query } }] });
  const seen: boolean[] = [];
  const { isMobile$, notMobile$ } = TestBed.inject(MediaQueryWatcherService);
  isMobile$.subscribe(mobile => seen.push(mobile));
  query.matches = false;
  query.dispatchEvent(new Event('change'));
  notMobile$.subscribe(wide => seen.push(wide));
  expect(seen).toEqual([true, false, true]);
});
