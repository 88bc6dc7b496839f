import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { first, switchMap } from 'rxjs';
import { AuthFacade, AuthGuard } from '~/auth/core';

/**
 * Lets members pass who have signed in, and leaves others to the library's guard. That guard would also check the session of a
 * member who is in the middle of these pages, and lead them back to the first.
 */
export const signedInGuard: CanActivateFn = () => {
  const guard = inject(AuthGuard);
  return inject(AuthFacade).loggedIn$.pipe(
    first(),
    switchMap(loggedIn => (loggedIn ? [true] : guard.canActivate())),
  );
};
