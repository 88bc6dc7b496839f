import { inject, Injectable } from '@angular/core';
import { type CanActivate, Router, type UrlTree } from '@angular/router';
import { first, map, type Observable } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthFacade } from '../session/auth.facade';
import { AuthenticationService } from '../session/authentication.service';

type Decision = Observable<boolean | UrlTree>;

/** Lets signed-in members pass, and those whose session is still to be checked. */
@Injectable({ providedIn: 'root' })
export class AuthGuard implements CanActivate {
  private readonly config = inject(AUTHENTICATION_CONFIG).common;
  private readonly facade = inject(AuthFacade);
  private readonly session = inject(AuthenticationService);
  private readonly router = inject(Router);

  canActivate(): Decision {
    return this.facade.fullyAuthenticated$.pipe(
      first(),
      map(authenticated => {
        if (authenticated) return true;
        if (!this.session.getSessionToken() || !this.session.getRefreshToken()) {
          return this.router.createUrlTree([this.config.loginRoute]);
        }
        this.facade.checkSession();
        return true;
      }),
    );
  }
}

/** Keeps members who have passed the second factor away from its pages. */
@Injectable({ providedIn: 'root' })
export class MfaPagesGuard implements CanActivate {
  private readonly config = inject(AUTHENTICATION_CONFIG).common;
  private readonly facade = inject(AuthFacade);
  private readonly router = inject(Router);

  canActivate(): Decision {
    return this.facade.seperateAuths$.pipe(
      first(),
      map(({ passwordAuth, mfaAuth }) => {
        const elsewhere = passwordAuth ? this.config.loginSuccessRoute : this.config.loginRoute;
        return !mfaAuth || this.router.createUrlTree([elsewhere ?? '']);
      }),
    );
  }
}

/** Keeps signed-in members away from the login page. */
@Injectable({ providedIn: 'root' })
export class LoginPageGuard implements CanActivate {
  private readonly config = inject(AUTHENTICATION_CONFIG).common;
  private readonly facade = inject(AuthFacade);
  private readonly router = inject(Router);

  canActivate(): Decision {
    return this.facade.fullyAuthenticated$.pipe(
      first(),
      map(authenticated => !authenticated || this.router.createUrlTree([this.config.loginSuccessRoute ?? ''])),
    );
  }
}
