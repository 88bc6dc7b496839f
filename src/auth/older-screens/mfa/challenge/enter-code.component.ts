/*
 * Takes the code inside the dialog, with the entry itself inherited. Beyond the way back to the
 * contacts, it lets the member ask for support.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Output, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService } from '~/auth/core';
import { CodeEntryDirective } from './code-entry.directive';

/** The part of the dialog that takes a code. */
@Component({
  selector: 'mfa-enter-code',
  standalone: false,
  templateUrl: './enter-code.component.html',
  styleUrl: './enter-code.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-enter-code' },
})
export class MfaEnterCodeComponent extends CodeEntryDirective {
  /**
   * Only reports the wish; making the request is left to the parent, as in the step that selects a
   * contact.
   */
  @Output() readonly contactSupport = new EventEmitter<void>();

  protected readonly supportLabel = toSignal(inject(LabelService)._mfaSupportLabel$);
}
