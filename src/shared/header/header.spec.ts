import { EventEmitter } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { combineLatest } from 'rxjs';
import { HeaderService } from './header.service';

it('shows an avatar until the next navigation, where the route lets it', async () => {
  const route = (path: string, headerConfiguration: object) => ({ path, data: { headerConfiguration }, children: [] });
  const details = { path: 'details', children: [route(':id', {})] };
  const routes = [details, route('person', { showAvatarButton: true }), { path: '**', children: [] }];
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const header = TestBed.inject(HeaderService);

  for (const [url, shown] of [
    ['/details/7', false],
    ['/person', true],
    ['/other', true],
  ] as const) {
    header.addAvatarButton({ initials: 'AL', emitter: new EventEmitter(), showNotificationCircle: false });
    expect(header.avatarButton$.value?.initials).toBe('AL');
    await TestBed.inject(Router).navigateByUrl(url);
    expect([url, header.avatarButton$.value, header.showAvatarButton$.value]).toEqual([url, undefined, shown]);
  }
});

it('shows no icon and no colour of a page that was left at once', async () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
  const header = TestBed.inject(HeaderService);
  const shown: unknown[] = [];
  combineLatest([header.icons$, header.bgColor$]).subscribe(([icons, color]) => shown.push(icons.length, color));
  const router = TestBed.inject(Router);
  // Set before the navigation ends, as by a page that is being opened.
  header.addIcons([{ icon: 'trash', collection: 'action', pos: 1 }]);
  header.setTempBg('blue');
  await router.navigateByUrl('/task');
  // And after it, as by a page that is shown again.
  header.addIcons([{ icon: 'add', collection: 'action', pos: 1 }]);
  await router.navigateByUrl('/list');
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  expect(shown).not.toContain('blue');
  expect(shown).not.toContain(1);
});
