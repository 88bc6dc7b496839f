import { Directive, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AUTHENTICATION_CONFIG } from '~/auth/core';

/** Makes a button lead to the login page. */
@Directive({ selector: '[ostrelAuthToLogin]', standalone: false, host: { '(click)': '_goBack()' } })
export class AuthToLoginDirective {
  private readonly router = inject(Router);
  private readonly loginRoute = inject(AUTHENTICATION_CONFIG).common.loginRoute;

  protected _goBack(): void {
    void this.router.navigate([this.loginRoute]);
  }
}
