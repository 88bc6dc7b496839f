import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { LabelGroup } from '~/auth/core';

/** The e-mail address of a sign-in form. */
@Component({
  selector: 'ostrel-auth-email-field',
  standalone: false,
  template: `
    <ostrel-auth-field [label]="labels['EMAIL_LABEL']" [error]="labels['EMAIL_ERROR_MESSAGE']">
      <input
        class="auth-c-container--input"
        type="text"
        inputmode="email"
        autocomplete="email"
        [id]="name"
        [name]="name"
        [formControl]="control"
        [placeholder]="labels['EMAIL_PLACEHOLDER']"
      />
    </ostrel-auth-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelEmailFieldComponent {
  @Input({ required: true }) control!: FormControl<string>;
  @Input({ required: true }) labels!: LabelGroup;
  /** The input's id, too. */
  @Input() name = 'email';
}
