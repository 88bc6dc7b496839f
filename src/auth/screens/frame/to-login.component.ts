import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { Router } from '@angular/router';
import { SOLVANCE_AUTHENTICATION_CONFIG } from '../config';
import { rememberMember } from '../known-member';

/** The button at the end of a screen after which there is nothing but the login page. */
@Component({
  selector: 'solvance-auth-to-login',
  standalone: false,
  template: '<solvance-auth-button [variant]="variant" (click)="open()"><ng-content /></solvance-auth-button>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceAuthToLoginComponent {
  private readonly router = inject(Router);
  private readonly loginRoute = inject(SOLVANCE_AUTHENTICATION_CONFIG).common.loginRoute;

  @Input() variant: 'basic' | 'outline' = 'basic';

  protected open(): void {
    rememberMember();
    void this.router.navigate([this.loginRoute]);
  }
}
