import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** The smaller heading of a form or a page's part. */
@Component({
  selector: 'app-page-subtitle',
  standalone: false,
  template: `
    <div class="tc-c-page-subtitle">
      <h1 solvanceType="headline-1">{{ subtitle }}</h1>
    </div>
  `,
  styles: `
    .tc-c-page-subtitle {
      padding: var(--small-2) var(--small-5);
    }

    .tc-c-page-subtitle h1 {
      margin: 0;
      color: var(--on-background-variant);
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PageSubtitleComponent {
  @Input() subtitle?: string;
}
