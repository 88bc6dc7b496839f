import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** The heading of a details screen, which names its record. */
@Component({
  selector: 'app-preview-header',
  standalone: false,
  template: ` <h3 class="tc-c-page-preview-header" role="heading" aria-level="1" solvanceType="title-3">{{ title }}</h3> `,
  styles: `
    .tc-c-page-preview-header {
      margin: 0;
      color: var(--primary);
      overflow-wrap: anywhere;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewHeaderComponent {
  @Input() title?: string;
}
