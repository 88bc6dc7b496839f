import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** The text of a sign-in toast. The toast service sets the inputs. */
@Component({
  selector: 'auth-toast-content',
  standalone: false,
  template: `
    @if (title) {
      <h4>{{ title }}</h4>
    }
    <p>{{ message }}</p>
  `,
  // Above the dialogs, since a toast may report what a button in a dialog has done.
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
