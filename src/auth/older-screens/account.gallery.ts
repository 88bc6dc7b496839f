import { httpResource } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { take } from 'rxjs';
import { AuthenticationActions, AuthFacade, LoginFacade } from '~/auth/core';
import { KvrButtonModule } from '~/ui/ostrelos';

/** The page from which the screens about an account open. It also lists the mails that the local back end would send. */
@Component({
  imports: [KvrButtonModule, RouterLink],
  template: `
    <h1>Account</h1>
    <h2>Registration</h2>
    <div class="gallery-row">
      <a ostrel-button routerLink="/osso/registration">Register</a>
      <a ostrel-button routerLink="/osso/registration" [queryParams]="names">With a name from the link</a>
      <button ostrel-button type="button" (click)="auth.enterPrefilledRegistration(invitation)">By invitation</button>
    </div>
    <h2>Password</h2>
    <div class="gallery-row">
      <a ostrel-button routerLink="/osso/forgot-password">Forgotten</a>
      <button ostrel-button type="button" (click)="openExpired()">Expired</button>
      <a ostrel-button routerLink="/osso/lockout">Locked</a>
    </div>
    <h2>Profile</h2>
    <div class="gallery-row">
      <button ostrel-button type="button" (click)="openProfile()">Of a member</button>
    </div>
    <h2>Mails</h2>
    @for (mail of mails.value(); track mail) {
      @if (mail.link) {
        <p>
          <a [routerLink]="router.parseUrl(mail.link)">{{ mail.kind }} for {{ mail.to }}</a>
        </p>
      }
    } @empty {
      <p>None yet.</p>
    }
  `,
})
export default class AccountPage {
  protected readonly auth = inject(AuthFacade);
  protected readonly router = inject(Router);
  private readonly actions = inject(Actions);
  private readonly login = inject(LoginFacade);

  protected readonly names = { firstName: 'Ada', lastName: 'Lovelace' };
  protected readonly invitation = {
    ...this.names,
    country: 'Germany',
    language: 'German (Germany)',
    username: 'ada@home.example',
  };
  protected readonly mails = httpResource<{ to: string; kind: string; link?: string }[]>(() => '/local/outbox');

  protected openProfile(): void {
    this.actions.pipe(ofType(AuthenticationActions.loginFinish), take(1)).subscribe(() => this.auth.goToUserProfilePage());
    this.auth.devLogin('member@acme.example');
  }

  protected openExpired(): void {
    this.login.createAndSetEmailToken('expired@acme.example');
    void this.router.navigate(['/osso/expired-password']);
  }
}
