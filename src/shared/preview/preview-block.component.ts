import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** The coloured block at the top of a details screen. */
@Component({
  selector: 'app-preview-block',
  standalone: false,
  template: ` <div class="tc-c-page-preview-block"><ng-content /></div> `,
  styles: `
    .tc-c-page-preview-block {
      padding: var(--small-5);
      background: var(--primary-highlight-active);
      // Across the whole window, as the header above it, while the text keeps to its column.
      box-shadow: 0 0 0 100vmax var(--primary-highlight-active);
      clip-path: inset(0 -100vmax);
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewBlockComponent {}
