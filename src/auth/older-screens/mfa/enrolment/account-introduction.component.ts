import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService, MfaFacade } from '~/auth/core';

/** Announces that the member is about to say where codes may go. */
@Component({
  selector: 'mfa-account-introduction',
  standalone: false,
  templateUrl: './account-introduction.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaAccountIntroductionComponent {
  protected readonly labels = toSignal(inject(LabelService).getLabels('MFA_INTRODUCTION'), { requireSync: true });
  protected readonly appName$ = inject(MfaFacade).appName$;
}
