import { TestBed } from '@angular/core/testing';
import { AuthenticationService, type EndedSession } from '~/auth/core';
import { Subject } from 'rxjs';
import { renewOutdatedPages } from './outdated-pages';

function start() {
  const session = { getSessionToken: (): string | null => 'token', ended$: new Subject<Partial<EndedSession>>() };
  const document = { documentElement: globalThis.document.createElement('html'), location: { reload: vi.fn() } };
  TestBed.resetTestingModule().configureTestingModule({ providers: [{ provide: AuthenticationService, useValue: session }] });
  TestBed.runInInjectionContext(() => renewOutdatedPages(document as unknown as Document));
  return { session, ...document };
}

it.each<[string, (page: ReturnType<typeof start>) => void, boolean]>([
  ['nothing', () => undefined, true],
  ['another start of the app', start, false],
  ['a log-out', ({ session }) => session.ended$.next({ by: 'member' }), false],
  ['a timeout', ({ session }) => (session.getSessionToken = () => null), false],
])('shows a page that the browser has kept, or loads it anew, after %s', (_, happens, isShown) => {
  const page = start();
  const { documentElement, location } = page;
  dispatchEvent(new PageTransitionEvent('pagehide'));
  happens(page);
  expect(documentElement.style.visibility).toBe('hidden');
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  expect(documentElement.style.visibility).toBe(isShown ? '' : 'hidden');
  expect(location.reload).toHaveBeenCalledTimes(isShown ? 0 : 1);
});
