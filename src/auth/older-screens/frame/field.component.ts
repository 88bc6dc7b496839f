import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  contentChild,
  Directive,
  Input,
  ViewEncapsulation,
} from '@angular/core';
import { nanoid } from 'nanoid';

/** A text input of a sign-in page. */
@Directive({ selector: '.auth-c-container--input', standalone: false, host: { '[id]': 'id' } })
export class AuthInputDirective {
  @Input() id = `auth-input-${nanoid()}`;
}

/** An input with its label, which also shows the error message once the input is touched and invalid. */
@Component({
  selector: 'ostrel-auth-field',
  standalone: false,
  template: `
    <ng-content />
    <label [attr.for]="input()?.id" [attr.data-kvr-invalid-text]="error">
      <span>
        {{ label }}
        @if (required) {
          <span class="kvr-o-form-required-icon">*</span>
        }
      </span>
    </label>
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'kvr-o-form-input-field' },
})
export class AuthFieldComponent {
  @Input({ required: true }) label = '';
  @Input() error?: string;
  /** Marks the label with a star. */
  @Input({ transform: booleanAttribute }) required = true;

  protected readonly input = contentChild(AuthInputDirective);
}
