import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** A short fact below the header, with its icon. */
@Component({
  selector: 'app-preview-item',
  standalone: false,
  template: `
    <div class="tc-c-page-preview-item">
      @if (iconName && iconCollection) {
        <solvance-icon
          class="tc-c-page-preview-item__icon"
          size="small-4"
          color="primary"
          [icon]="iconName"
          [collection]="iconCollection"
          ariaHidden="true"
        />
      }
      <p class="tc-c-page-preview-item__text" solvanceType="body">{{ text }}</p>
    </div>
  `,
  styles: `
    .tc-c-page-preview-item {
      display: flex;
      align-items: center;
      padding-top: var(--small-3);
    }

    .tc-c-page-preview-item__icon {
      flex: none;
      margin-right: var(--small-3);
      padding-bottom: var(--small-2);
    }

    .tc-c-page-preview-item__text {
      display: inline;
      margin: 0;
      color: var(--primary);
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewItemComponent {
  @Input() text?: string;
  @Input() iconName?: string;
  @Input() iconCollection?: string;
}
