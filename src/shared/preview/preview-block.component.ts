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
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewBlockComponent {}
