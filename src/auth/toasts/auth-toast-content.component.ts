import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** What a sign-in toast says. The toast service fills its fields. */
@Component({
  selector: 'auth-toast-content',
  standalone: false,
  template: `
    @if (title) {
      <h4>{{ title }}</h4>
    }
    <p>{{ message }}</p>
  `,
  // What a dialog's own button has led to must be seen above the dialog.
  styles: `
    .kvr-c-toast--group:has(auth-toast-content) {
      z-index: 1100;
      pointer-events: none;

      button,
      .kvr-c-toast__close {
        pointer-events: auto;
      }
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthToastContentComponent {
  id = '';
  title?: string;
  message?: string;
}
