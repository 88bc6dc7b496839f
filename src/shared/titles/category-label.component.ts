import { Component, Input } from '@angular/core';

/** The label above a group of rows. */
@Component({
  selector: 'app-category-label',
  standalone: false,
  template: `
    <p class="category-label" [class.category-label--with-border]="border" [style.borderColor]="borderColor">
      @if (icon) {
        <solvance-icon
          class="category-label__icon"
          size="small-4"
          [icon]="icon"
          [collection]="iconSheet"
          [style.color]="iconColor"
          ariaHidden="true"
        />
      }
      <span solvanceType="headline-2">{{ label }}</span>
    </p>
  `,
  styles: `
    .category-label {
      display: flex;
      align-items: center;
      margin: var(--small-3) var(--small-5);
    }

    .category-label--with-border {
      border-bottom: 1px solid;
    }

    .category-label__icon {
      flex: none;
      margin-right: var(--small-3);
    }
  `,
})
export class CategoryLabelComponent {
  @Input() label?: string;
  @Input() icon?: string;
  @Input() iconSheet?: string;
  @Input() iconColor?: string;
  @Input() border?: boolean;
  @Input() borderColor = '#EBEBEB';
}
