import { inject, Injectable } from '@angular/core';
import { type CanActivate, Router, type UrlTree } from '@angular/router';
import { first, map, type Observable } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { PasswordFacade } from './password.facade';

/** Opens the screen for a new password only to those who came by a valid link. */
@Injectable({ providedIn: 'root' })
export class ResetPasswordGuard implements CanActivate {
  private readonly loginRoute = inject(AUTHENTICATION_CONFIG).common.loginRoute;
  private readonly passwords = inject(PasswordFacade);
  private readonly router = inject(Router);

  canActivate(): Observable<boolean | UrlTree> {
    return this.passwords.resetPasswordId$.pipe(
      first(),
      map(id => !!id || this.router.createUrlTree([this.loginRoute])),
    );
  }
}
