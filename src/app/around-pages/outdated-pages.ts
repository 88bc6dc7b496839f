import { inject } from '@angular/core';
import { AuthenticationService } from '~/auth/core';
import { filter, startWith } from 'rxjs';

const SIGN_OUT = 'last_sign_out';

/**
 * Browsers keep a page that is left, and show it again on a step back. If somebody has signed out meanwhile, in whatever tab, it is
 * loaded anew: the member believes to be signed out, and somebody else may have taken the step.
 */
export function renewOutdatedPages({ documentElement: page, location }: Document): void {
  const session = inject(AuthenticationService);
  const signOuts = new BroadcastChannel(SIGN_OUT);
  // At first, Chromium shows the last picture of a kept page, even of a hidden one. But it drops pages that get a message.
  signOuts.onmessage = () => undefined;
  session.ended$
    .pipe(
      filter(({ by }) => by === 'member'),
      // The app always starts signed out.
      startWith(undefined),
    )
    .subscribe(() => {
      signOuts.postMessage(undefined);
      localStorage.setItem(SIGN_OUT, `${Math.random()}`);
    });

  /** Also changes when the session of this page has timed out, or somebody else has signed in. */
  const state = (): string => `${localStorage.getItem(SIGN_OUT)} ${!!session.getSessionToken()}`;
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
