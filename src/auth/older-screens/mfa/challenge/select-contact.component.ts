/*
 * Places a Continue button and a support link around the contact form. Contacts go down into the
 * form; a click on Continue calls the form's `handleSendCode`, and the choice that it emits is
 * passed on unchanged to the parent, which asks for the code.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type ContactDetails, injectLabels, LabelService, MfaComponentService } from '~/auth/core';
import type { ChosenMethod } from './challenge.directive';

/** The part of the dialog in which a member chooses where a code goes. */
@Component({
  selector: 'mfa-select-contact',
  standalone: false,
  template: `
    <p class="kvr-u-text-size--lg kvr-u-font-weight--bold">{{ labels().TITLE }}</p>
    <p>{{ labels().SUB_LABEL }}</p>
    <mfa-contact-method-form #chooser [contactDetails]="contactDetails" (sendCode)="sendCode.emit($event)" />
    <div class="mfa-dialog-end">
      <a uiPressable (click)="contactSupport.emit()">{{ supportLabel() }}</a>
      <button
        ostrel-button
        type="button"
        [disabled]="chooser.contactType.invalid || isAskingForCode()"
        (click)="chooser.handleSendCode()"
      >
        {{ labels().CONTINUE_BUTTON }}
      </button>
    </div>
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaSelectContactComponent {
  /**
   * Has to be replaced and not changed in place, since an OnPush component does not notice a
   * change inside the same object.
   */
  @Input() contactDetails?: ContactDetails;
  @Output() readonly sendCode = new EventEmitter<ChosenMethod>();
  @Output() readonly contactSupport = new EventEmitter<void>();

  protected readonly labels = injectLabels('SELECT_CONTACT');
  /**
   * Disables Continue while a code is being asked for, so that a second click does not ask for
   * another.
   */
  protected readonly isAskingForCode = inject(MfaComponentService).isAskingForCode;
  protected readonly supportLabel = toSignal(inject(LabelService)._mfaSupportLabel$);
}
