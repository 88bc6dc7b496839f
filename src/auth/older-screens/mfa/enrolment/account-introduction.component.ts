/*
 * Supplies a page with the introduction's texts and the application's name, both read as signals
 * by a template in its own file; appName is undefined until the facade's stream gives a name.
 */
import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { injectLabels, MfaFacade } from '~/auth/core';

/** Announces that the member is about to say where codes may go. */
@Component({
  selector: 'mfa-account-introduction',
  standalone: false,
  templateUrl: './account-introduction.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaAccountIntroductionComponent {
  protected readonly labels = injectLabels('MFA_INTRODUCTION');
  protected readonly appName = toSignal(inject(MfaFacade).appName$);
}
