import { ChangeDetectionStrategy, Component, Input } from '@angular/core';

/** The button below a page that sends the form in it. */
@Component({
  selector: 'ostrel-auth-submit',
  standalone: false,
  template: `
    <button
      ostrel-button
      type="submit"
      expandedOn="large"
      [attr.form]="for"
      [outline]="isIncomplete"
      [disabled]="isIncomplete || isSending"
    >
      <ng-content />
    </button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthSubmitComponent {
  /** The id of the form. */
  @Input({ required: true }) for = '';
  @Input() isIncomplete = false;
  @Input() isSending = false;
}
