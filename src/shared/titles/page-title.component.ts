import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

@Component({
  selector: 'app-page-title',
  standalone: false,
  template: `
    <div class="tc-c-page-title">
      @if (iconCollection && iconName) {
        <solvance-icon size="medium-2" [icon]="iconName" [collection]="iconCollection" ariaHidden="true" />
      }
      <h1 solvanceType="title-2">{{ title }}</h1>
    </div>
  `,
  styles: `
    .tc-c-page-title {
      display: flex;
      align-items: center;
      padding: var(--small-5);
      color: var(--primary-variant);
    }

    .tc-c-page-title solvance-icon {
      flex: none;
      margin-right: var(--small-3);
    }

    .tc-c-page-title h1 {
      min-width: 0;
      margin: 0;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PageTitleComponent {
  @Input() title?: string;
  @Input() iconCollection?: string;
  @Input() iconName?: string;
}
