/*
 * Shows a question with one button and reports a yes by closing the surrounding modal with a
 * result. The opener supplies both texts as inputs and reads the answer from the modal, since this
 * component has no output of its own.
 */
import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { KvrModalComponent } from '~/ui/ostrelos';

/** Asks before a contact is removed. Its dialog closes with a result only if the answer is yes. */
@Component({
  selector: 'mfa-confirmation-modal',
  standalone: false,
  template: `
    <ostrel-modal-content>{{ textContent }}</ostrel-modal-content>
    <ostrel-modal-footer [footerBorder]="true">
      <div class="kvr-c-modal__actions">
        <button ostrel-button type="button" size="sm" [expanded]="true" (click)="handleConfirm()">{{ confirmationText }}</button>
      </div>
    </ostrel-modal-footer>
  `,
  styles: `
    .mfa-c-confirmation-modal {
      max-width: 576px;

      .kvr-c-modal__content {
        min-height: 160px;
      }
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaConfirmationModalComponent {
  private readonly modal = inject(KvrModalComponent);

  @Input() textContent = '';
  @Input() confirmationText = '';

  protected handleConfirm(): void {
    // ContactRemoval tests just whether there is an answer, so any truthy result would count as a
    // yes.
    this.modal.close({ confirm: true });
  }
}
