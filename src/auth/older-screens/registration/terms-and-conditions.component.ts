/*
 * Shows a message and the terms below it. The tabindex lets the keyboard reach the text, and the
 * region takes its accessible name from the message.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { injectLabels } from '~/auth/core';

/** The terms of use, to read before an account is made. */
@Component({
  selector: 'terms-and-conditions',
  standalone: false,
  template: `
    <ostrel-auth-message>{{ labels().TERMS_MESSAGE }}</ostrel-auth-message>
    <div tabindex="0" role="region" class="auth-c-container__content-copy--container" [attr.aria-label]="labels().TERMS_MESSAGE">
      {{ labels().TERMS_COPY }}
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TermsAndConditionsComponent {
  protected readonly labels = injectLabels('REGISTRATION');
}
