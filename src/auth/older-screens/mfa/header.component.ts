import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** The coloured bar that begins a dialog of the second factor, and the look of all that follows it. */
@Component({
  selector: 'mfa-header',
  standalone: false,
  template: '<h3><ng-content /></h3>',
  styles: `
    .mfa-header {
      display: block;
      padding: 1rem 1.5rem;
      color: #fff;
      background: #002c77;

      h3 {
        margin: 0;
      }

      ~ * {
        display: block;
        padding: 1.5rem;
      }
    }

    .mfa-dialog-end {
      display: flex;
      flex-wrap: wrap;
      gap: 1rem;
      align-items: center;
      justify-content: space-between;
      margin-top: 1.5rem;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-header' },
})
export class MfaHeaderComponent {}
