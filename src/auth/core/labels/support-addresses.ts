import { inject, Injectable } from '@angular/core';
import { of } from 'rxjs';
import { AUTHENTICATION_CONFIG, SUPPORT_EMAIL_SERVICE } from '../config/tokens';

/** The addresses to which members may write for help: the host's, or else the configured ones. */
@Injectable({ providedIn: 'root' })
export class SupportAddresses {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly source = inject(SUPPORT_EMAIL_SERVICE, { optional: true });

  readonly mfa$ = this.source?.mfaSupportEmail$ ?? of(this.config.mfa.mfaSupportEmail);
  readonly osso$ = this.source?.ossoSupportEmail$ ?? of(this.config.osso.ossoSupportEmail);
}
