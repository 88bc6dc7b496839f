import { Component, inject } from '@angular/core';
import { AuthFacade, MfaStoreService } from '~/auth/core';
import { KvrButtonModule } from '~/ui/ostrelos';

/** The second factor. The first row of buttons signs in members of the local back end, whom the sign-in library leads on. */
@Component({
  imports: [KvrButtonModule],
  template: `
    <h1>Second factor</h1>
    <p>The code is 246810, and 000000 locks the member out.</p>
    <div class="gallery-row">
      <button ostrel-button (click)="auth.devLogin('new@acme.example')">Enrol</button>
      <button ostrel-button (click)="auth.devLogin('mfa@acme.example')">Enter a code</button>
    </div>
    <p>After a sign-in, the same in dialogs:</p>
    <div class="gallery-row">
      <button ostrel-button [outline]="true" (click)="dialogs.handleNotEnrolled()">Enrol</button>
      <button ostrel-button [outline]="true" (click)="dialogs.handleStartChallenge()">Enter a code</button>
      <button ostrel-button [outline]="true" (click)="dialogs.handleUpdateContactsStart()">Change contacts</button>
      <button ostrel-button [outline]="true" (click)="warn()">Be away for long</button>
    </div>
  `,
})
export default class SecondFactorPage {
  protected readonly auth = inject(AuthFacade);
  protected readonly dialogs = inject(MfaStoreService);

  /** As if the member had done nothing until the last two minutes of the session. */
  protected warn(): void {
    this.auth.setRefreshTokenTime(120);
    this.auth.resetSessionTimeout();
    this.auth.resetRefreshTokenTime();
  }
}
