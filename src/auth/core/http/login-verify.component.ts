import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { take, takeUntil } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { DEAD_ENDS } from '../store/mfa.actions';
import { OssoService } from '../osso/osso.service';
import { AuthFacade } from '../session/auth.facade';
import { decodeJwtPayload, isFederatedOrWhitelisted } from '../session/jwt';
import { AuthNavigation } from '../session/navigation';
import { deleteCookie, getCookie } from './cookies';

/** The page to which the identity provider sends a member who has signed in on the web, with the tokens in cookies or in the address. */
@Component({
  selector: 'auth-login-verify',
  standalone: false,
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthLoginVerifyComponent {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly facade = inject(AuthFacade);
  private readonly location = inject(Location);
  private readonly navigation = inject(AuthNavigation);
  private readonly stuck$ = inject(Actions).pipe(ofType(...DEAD_ENDS));

  constructor() {
    const query = inject(ActivatedRoute).snapshot.queryParamMap;
    const token = getCookie('auth_token') || query.get('token');
    const refreshToken = getCookie('refresh_token') || query.get('refreshToken');
    inject(OssoService).removeEmailToken();
    if (token) this.signIn(token, refreshToken ?? undefined);
    else this.toLogin();
  }

  private signIn(token: string, refreshToken?: string): void {
    deleteCookie('auth_token');
    deleteCookie('refresh_token');
    // Replaces this address in the history, so that going back doesn't lead to the tokens again.
    this.location.replaceState(this.config.common.loginRoute || '/');

    const claims = decodeJwtPayload(token);
    if (!claims) {
      this.toLogin();
      return;
    }
    this.stuck$.pipe(take(1), takeUntil(this.navigation.left$)).subscribe(() => this.toLogin());
    this.facade.successfulLogin({
      token,
      refreshToken,
      isFederatedOrWhitelisted: isFederatedOrWhitelisted(claims, this.config),
    });
  }

  private toLogin(): void {
    this.navigation.open(this.config.common.loginRoute, { replaceUrl: true });
  }
}
