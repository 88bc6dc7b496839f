import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { injectLabels } from '~/auth/core';
import { AuthBottomSheet } from '../bottom-sheet';

/** Tells that another code is on its way. */
@Component({
  selector: 'mfa-resend-code-bottom-sheet-template',
  standalone: false,
  template: `
    <header class="auth-bottom-sheet__header" solvanceType="headline-2">{{ labels().MODAL_TITLE }}</header>
    <p class="auth-bottom-sheet__message" solvanceType="body">{{ labels().MODAL_MESSAGE }}</p>
    <button solvance-button type="button" variant="text" solvanceSize="xlarge" [expand]="true" (click)="close($event)">
      {{ labels().MODAL_BUTTON }}
    </button>
  `,
  styleUrl: './resend-code-sheet.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaResendCodeBottomSheetTemplateComponent {
  private readonly sheet = inject(AuthBottomSheet);
  protected readonly labels = injectLabels('ENTER_MFA_CODE');

  protected close(event: Event): void {
    event.preventDefault();
    this.sheet.dismiss();
  }
}
