/*
 * Shows a title, a line of text and a button, and emits getStarted when the button is pressed. It
 * keeps no record of the step: MfaEnrollComponent reacts to the event by showing the contact list
 * in its place.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, Output, ViewEncapsulation } from '@angular/core';
import { injectLabels } from '~/auth/core';

/** Announces in a dialog that the member is about to say where codes may go. */
@Component({
  selector: 'mfa-introduction',
  standalone: false,
  template: `
    <p class="kvr-u-text-size--lg kvr-u-font-weight--bold">{{ labels().TITLE }}</p>
    <p>{{ labels().SUB_LABEL }}</p>
    <div class="kvr-u-text-center">
      <button ostrel-button type="button" (click)="getStarted.emit()">{{ labels().GET_STARTED_BUTTON }}</button>
    </div>
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaIntroductionComponent {
  @Output() readonly getStarted = new EventEmitter<void>();

  protected readonly labels = injectLabels('MFA_INTRODUCTION');
}
