/*
 * Gives the code entry a page of its own. The handling of the code and the description of the
 * contact come from the base class; this class adds the application's name.
 */
import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MfaFacade } from '~/auth/core';
import { CodeEntryDirective } from './code-entry.directive';

/** The page that takes a code. */
@Component({
  selector: 'mfa-account-verify',
  standalone: false,
  templateUrl: './account-verify.component.html',
  styleUrl: './challenge-page.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-c-account-verify' },
})
export class OstrelMfaAccountVerifyComponent extends CodeEntryDirective {
  /**
   * Is undefined until the facade emits a name.
   */
  protected readonly appName = toSignal(inject(MfaFacade).appName$);
}
