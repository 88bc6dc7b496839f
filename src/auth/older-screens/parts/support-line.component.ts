import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService } from '~/auth/core';

/** The line below a page with the address for help. */
@Component({
  selector: 'ostrel-auth-support-line',
  standalone: false,
  template: '<p class="auth-c-container__content--help kvr-u-font-weight--medium kvr-u-text-center">{{ text() }}</p>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthSupportLineComponent {
  protected readonly text = toSignal(inject(LabelService)._ossoSupportLabel$);
}
