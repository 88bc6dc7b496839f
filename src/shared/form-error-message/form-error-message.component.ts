import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** The error message below a form field. */
@Component({
  selector: 'app-form-error-message',
  standalone: false,
  template: `
    @if (errorMessage) {
      <span class="error-caption" role="alert" solvanceType="caption-2">
        <solvance-icon icon="info" iconSheet="legacy_kvrui" size="small-4" style="color: red" ariaHidden="true" />
        {{ errorMessage }}
      </span>
    }
  `,
  styles: `
    .error-caption {
      display: flex;
      gap: var(--small-2);
      margin: var(--small-2) 0;
      color: var(--danger);
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FormErrorMessageComponent {
  @Input() errorMessage?: string;
}
