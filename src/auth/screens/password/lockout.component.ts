import { ChangeDetectionStrategy, Component } from '@angular/core';
import { injectLabels } from '~/auth/core';

/** Tells a member that too many attempts have locked their account. */
@Component({
  selector: 'osso-lockout',
  standalone: false,
  template: `
    <solvance-auth-container>
      <solvance-auth-title>{{ labels().MAIN_TITLE }}</solvance-auth-title>
      <solvance-auth-description>{{ labels().MAIN_MESSAGE }}</solvance-auth-description>
      <solvance-auth-description typography="button-2" [spacing]="{ mt: 's24', mb: 's0' }">
        {{ labels().SUPPORT_MESSAGE }}
      </solvance-auth-description>
      <solvance-auth-to-login variant="outline">{{ labels().RETURN_BUTTON }}</solvance-auth-to-login>
    </solvance-auth-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoLockoutComponent {
  protected readonly labels = injectLabels('OSSO_LOCKOUT');
}
