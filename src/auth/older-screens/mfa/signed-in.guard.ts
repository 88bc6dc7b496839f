import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { first, switchMap } from 'rxjs';
import { AuthFacade, AuthGuard } from '~/auth/core';

/**
 * Lets members pass who have signed in, and leaves others to the library's guard. That one would also check the session of
 * a member on the way through these pages, and a check leads back to the page on which enrolment begins.
 */
export const signedInGuard: CanActivateFn = () => {
  const guard = inject(AuthGuard);
  return inject(AuthFacade).loggedIn$.pipe(
    first(),
    switchMap(loggedIn => (loggedIn ? [true] : guard.canActivate())),
  );
};
