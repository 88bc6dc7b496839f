import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { first } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { OssoService } from '../osso/osso.service';
import { AuthFacade } from '../session/auth.facade';
import { decodeJwtPayload, isFederatedOrWhitelisted } from '../session/jwt';
import { deleteCookie, getCookie } from './cookies';

/** Where the identity provider sends a member who has signed in on the web, with the tokens in cookies or in the address. */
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

  constructor() {
    const osso = inject(OssoService);
    inject(ActivatedRoute)
      .queryParams.pipe(first())
      .subscribe(query => {
        const token: string | null = getCookie('auth_token') || query['token'];
        const refreshToken: string | null = getCookie('refresh_token') || query['refreshToken'];
        osso.removeEmailToken();
        if (token) this.signIn(token, refreshToken ?? undefined);
      });
  }

  private signIn(token: string, refreshToken?: string): void {
    deleteCookie('auth_token');
    deleteCookie('refresh_token');
    // A way back in the browser's history would otherwise lead past the tokens again.
    this.location.replaceState(this.config.common.loginRoute || '/');

    const claims = decodeJwtPayload(token);
    if (!claims) return;
    this.facade.successfulLogin({
      token,
      refreshToken,
      isFederatedOrWhitelisted: isFederatedOrWhitelisted(claims, this.config),
    });
  }
}
