import { inject, Injectable } from '@angular/core';
import { type CanActivateChild, Router, type UrlTree } from '@angular/router';
import { Store } from '@ngrx/store';
import { filter, map, type Observable, take } from 'rxjs';
import { SessionActions } from '~/mobile-platform';
import { ROUTES } from '~/util';
import { AuthService } from './auth.service';

/** Opens the members' pages to members. Who still has to enter a code waits until that is done. */
@Injectable({ providedIn: 'root' })
export class AppAuthGuard implements CanActivateChild {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  canActivateChild(): Observable<boolean | UrlTree> {
    if (this.auth.isLoggedIn()) return this.auth.fullyAuthenticated$.pipe(filter(Boolean), take(1));
    return this.auth.currentUser$.pipe(
      take(1),
      map(member => {
        // A session that has timed out leaves its data on the screen until now.
        if (member) this.store.dispatch(SessionActions.signedOut({}));
        return this.router.createUrlTree([ROUTES.LOGIN.PATH]);
      }),
    );
  }
}
