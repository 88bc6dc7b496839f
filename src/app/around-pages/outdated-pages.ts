import { inject } from '@angular/core';
import { AuthenticationService } from '~/auth/core';
import { filter } from 'rxjs';

const START = 'last_start';
const LOG_OUT = 'last_log_out';

/**
 * Browsers keep a page that is left, and show it again on a step back. If the app has been started in the same tab since, or a member
 * has logged out in any, it is loaded anew: the member thinks that they are signed out, and somebody else may have taken the step.
 */
export function renewOutdatedPages({ documentElement: page, location }: Document): void {
  const session = inject(AuthenticationService);
  const before = sessionStorage.getItem(START);
  const start = `start-${Math.random()}`;
  sessionStorage.setItem(START, start);
  // Before a kept page can load anew, Chromium shows its last picture. It drops a kept page that gets a message, so each start sends
  // one to the page of the start before.
  new BroadcastChannel(start).onmessage = () => undefined;
  if (before) new BroadcastChannel(before).postMessage(undefined);
  session.ended$.pipe(filter(({ by }) => by === 'member')).subscribe(() => localStorage.setItem(LOG_OUT, `${Math.random()}`));

  /** Also changes when the session of this page has timed out, or somebody else has signed in. */
  const state = (): string => `${sessionStorage.getItem(START)} ${localStorage.getItem(LOG_OUT)} ${!!session.getSessionToken()}`;
  let left = '';
  addEventListener('pagehide', () => {
    left = state();
    page.style.visibility = 'hidden';
  });
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted && left !== state()) location.reload();
    else page.style.visibility = '';
  });
}
