import { inject, Injectable } from '@angular/core';
import { type CanActivate, type CanActivateChild, Router, type UrlTree } from '@angular/router';
import { filter, type Observable, take } from 'rxjs';
import { ROUTES } from '~/util';
import { AuthService } from './auth.service';

/** Opens the members' pages to members. Who still has to enter a code waits until that is done. */
@Injectable({ providedIn: 'root' })
export class AppAuthGuard implements CanActivateChild {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);

  canActivateChild(): Observable<boolean> | UrlTree {
    if (this.auth.isLoggedIn()) return this.auth.fullyAuthenticated$.pipe(filter(Boolean), take(1));
    this.auth.finishLapsed();
    return this.router.createUrlTree([ROUTES.LOGIN.PATH]);
  }
}

/** Leads members on from the login page, which a browser's history keeps. Whoever has yet to enter a code gives up the sign-in there. */
@Injectable({ providedIn: 'root' })
export class AppLoginGuard implements CanActivate {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);

  canActivate(): boolean | UrlTree {
    // Both, or a member with an expired token would be sent to and fro for ever.
    if (this.auth.fullyAuthenticated$.value && this.auth.isLoggedIn(false)) {
      return this.router.createUrlTree([ROUTES.DEFAULT.PATH]);
    }
    this.auth.finishLapsed();
    this.auth.breakOff();
    return true;
  }
}
