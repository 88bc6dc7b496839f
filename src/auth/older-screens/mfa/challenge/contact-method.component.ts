/*
 * Shows both steps of the code entry as a page. The steps, the chosen contact and the calls to the
 * library are inherited; only the support label is added.
 */
import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService } from '~/auth/core';
import { ChallengeDirective } from './challenge.directive';

/** The page on which a member chooses where a code goes, and enters it. */
@Component({
  selector: 'mfa-contact-method',
  standalone: false,
  templateUrl: './contact-method.component.html',
  styleUrl: './challenge-page.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-c-contact-method' },
})
export class OstrelMfaContactMethodComponent extends ChallengeDirective {
  /**
   * Undefined until the label service has emitted.
   */
  protected readonly supportLabel = toSignal(inject(LabelService)._mfaSupportLabel$);
}
