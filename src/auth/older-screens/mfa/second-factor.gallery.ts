import { Component, inject } from '@angular/core';
import { AuthFacade } from '~/auth/core';
import { KvrButtonModule } from '~/ui/ostrelos';

/** Each button signs a member of the local back end in, whom the sign-in library leads on. */
@Component({
  imports: [KvrButtonModule],
  template: `
    <h1>Second factor</h1>
    <p>The code is 246810, and 000000 locks the member out.</p>
    <div class="gallery-row">
      <button ostrel-button (click)="auth.devLogin('new@acme.example')">Enrol</button>
      <button ostrel-button (click)="auth.devLogin('mfa@acme.example')">Enter a code</button>
    </div>
  `,
})
export default class SecondFactorPage {
  protected readonly auth = inject(AuthFacade);
}
