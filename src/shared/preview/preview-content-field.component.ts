import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** A label with the value that the screen puts below it. */
@Component({
  selector: 'app-preview-content-field',
  standalone: false,
  template: `
    <div class="tc-c-preview-content-field">
      <div class="tc-c-preview-content-field__label" solvanceType="caption-1">{{ label }}</div>
      <div class="tc-c-preview-content-field__text" solvanceType="body"><ng-content /></div>
    </div>
  `,
  styles: `
    .tc-c-preview-content-field {
      padding: var(--small-3) var(--small-5);
    }

    app-preview-block + app-preview-content-field {
      display: block;
      padding-top: var(--small-3);
    }

    .tc-c-preview-content-field__label {
      color: var(--helper-text-3);
    }

    .tc-c-preview-content-field__text {
      color: var(--on-surface);
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewContentFieldComponent {
  @Input() label?: string;
}
