import { booleanAttribute, ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { type SolvanceStyleMap, toCssVarMap } from '../styling';

/** The coloured bar with a page's title, over a rule. */
@Component({
  selector: 'solvance-page-title',
  standalone: false,
  template: `<div class="solvance-page-title" [solvanceColor]="color" [style]="styles"><ng-content /></div>`,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvancePageTitleComponent {
  @Input() color = 'background-contrast';
  @Input() padding = 'medium';
  /** Without it, the title has no padding and no margins either. */
  @Input({ transform: booleanAttribute }) border = true;
  @Input() borderSize = 'small-2';
  @Input() borderStyle = 'solid';
  @Input() borderColor = 'border';
  @Input() top?: string;
  @Input() bottom?: string;

  protected get styles(): SolvanceStyleMap {
    if (!this.border) return {};
    return {
      ...toCssVarMap({
        padding: this.padding,
        marginTop: this.top,
        marginBottom: this.bottom,
        borderBottomWidth: this.borderSize,
        borderBottomColor: this.borderColor,
      }),
      borderBottomStyle: this.borderStyle,
    };
  }
}
