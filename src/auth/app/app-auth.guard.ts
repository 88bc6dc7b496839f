import { inject, Injectable } from '@angular/core';
import { type CanActivate, type CanActivateChild, Router, type UrlTree } from '@angular/router';
import { filter, type Observable, take } from 'rxjs';
import { ROUTES } from '~/util';
import { AuthService } from './auth.service';

/** Opens the members' pages only to members. While the second factor is missing, the navigation waits. */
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

/**
 * Leads signed-in members on from the login page, to which the browser's history may lead back. Going there without having
 * entered the code cancels the sign-in.
 */
@Injectable({ providedIn: 'root' })
export class AppLoginGuard implements CanActivate {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);

  canActivate(): boolean | UrlTree {
    // Both are checked, since a member with an expired token would otherwise be sent back and forth without end.
    if (this.auth.fullyAuthenticated$.value && this.auth.isLoggedIn(false)) {
      return this.router.createUrlTree([ROUTES.DEFAULT.PATH]);
    }
    this.auth.finishLapsed();
    this.auth.breakOff();
    return true;
  }
}
