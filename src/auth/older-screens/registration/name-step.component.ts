/*
 * Asks for first and last name in one page of the registration. Both inputs write straight into
 * the controls of the parent's form, so the answers outlive this component when the wizard moves
 * on and are there again when it comes back.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { injectLabels, type NameForm } from '~/auth/core';

@Component({
  selector: 'name-step',
  standalone: false,
  template: `
    <ostrel-auth-message>{{ labels().NAME_MESSAGE }}</ostrel-auth-message>
    <ostrel-auth-field [label]="labels().FIRST_NAME_LABEL" [error]="labels().FIRST_NAME_ERROR_MESSAGE">
      <input
        class="auth-c-container--input"
        name="firstName"
        type="text"
        autocomplete="given-name"
        [formControl]="nameForm.controls.firstName"
        [placeholder]="labels().FIRST_NAME_PLACEHOLDER"
      />
    </ostrel-auth-field>
    <ostrel-auth-field [label]="labels().LAST_NAME_LABEL" [error]="labels().LAST_NAME_ERROR_MESSAGE">
      <input
        class="auth-c-container--input"
        name="lastName"
        type="text"
        autocomplete="family-name"
        [formControl]="nameForm.controls.lastName"
        [placeholder]="labels().LAST_NAME_PLACEHOLDER"
      />
    </ostrel-auth-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelNameStepComponent {
  /**
   * Owned by the parent, which also decides from its validity whether the wizard may go on;
   * nothing is checked here.
   */
  @Input({ required: true }) nameForm!: NameForm;

  protected readonly labels = injectLabels('REGISTRATION');
}
