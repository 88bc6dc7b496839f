import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { injectLabels, type NewPasswordForm } from '~/auth/core';

@Component({
  selector: 'password-step',
  standalone: false,
  template: `
    <solvance-auth-title>{{ labels().PASSWORD_TITLE }}</solvance-auth-title>
    <solvance-auth-description>{{ labels().PASSWORD_MESSAGE }}</solvance-auth-description>
    <form [formGroup]="formGroup" [solvanceSpacing]="{ mt: 's48' }" (ngSubmit)="continue.emit()">
      <auth-new-password errorIcon [form]="formGroup" [labels]="labels()" />
      <ng-content />
      <solvance-auth-button type="submit" [disabled]="formGroup.invalid || isSending">
        {{ labels().CONTINUE_BUTTON }}
      </solvance-auth-button>
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordStepComponent {
  @Input({ required: true }) formGroup!: NewPasswordForm;
  @Input() isSending = false;
  @Output() readonly continue = new EventEmitter<void>();

  protected readonly labels = injectLabels('REGISTRATION');
}
