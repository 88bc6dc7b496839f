import { ChangeDetectionStrategy, Component } from '@angular/core';
import { injectLabels } from '~/auth/core';

/** Tells a member that too many attempts have locked their account. */
@Component({
  selector: 'osso-lockout',
  standalone: false,
  template: `
    <auth-container>
      <div container-body>
        <ostrel-auth-title icon="account_circle" alt="Account">{{ labels().MAIN_TITLE }}</ostrel-auth-title>
        <div class="kvr-u-color-text--error">
          <ostrel-auth-message>{{ labels().MAIN_MESSAGE }}</ostrel-auth-message>
          <ostrel-auth-message>{{ labels().SUPPORT_MESSAGE }}</ostrel-auth-message>
        </div>
        <ostrel-auth-support-line />
      </div>
      <button container-footer ostrel-button ostrelAuthToLogin type="button" expandedOn="large">
        {{ labels().RETURN_BUTTON }}
      </button>
    </auth-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelOssoLockoutComponent {
  protected readonly labels = injectLabels('OSSO_LOCKOUT');
}
