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
      // Extends the colour over the whole width of the window, as in the header above, while the text stays in its column.
      box-shadow: 0 0 0 100vmax var(--primary-highlight-active);
      clip-path: inset(0 -100vmax);
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewBlockComponent {}
