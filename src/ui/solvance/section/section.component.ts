import { booleanAttribute, ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { shadowClass, type SolvanceStyleMap, toCssVarMap } from '../styling';

/** A part of a page with a background of its own. */
@Component({
  selector: 'solvance-section',
  standalone: false,
  template: `
    <section class="solvance-section" [class]="shadow" [class.solvance-section--hover]="hover" [style]="styles">
      <ng-content />
    </section>
  `,
  styleUrl: './section.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceSectionComponent {
  @Input() color = 'surface';
  @Input() onColor = 'on-surface';
  @Input() padding = 'medium';
  /** Shadow level "1", "2" or "3"; any other is none. */
  @Input() elevation: string | number = '1';
  @Input({ transform: booleanAttribute }) hover = true;
  @Input() top?: string;
  @Input() bottom?: string;
  @Input() borderTopWidth?: string;
  @Input() borderTopStyle?: string;
  @Input() borderTopColor?: string;

  protected get shadow(): string {
    return shadowClass('solvance-section', this.elevation);
  }

  protected get styles(): SolvanceStyleMap {
    return {
      ...toCssVarMap({
        background: this.color,
        color: this.onColor,
        padding: this.padding,
        marginTop: this.top,
        marginBottom: this.bottom,
        borderTopWidth: this.borderTopWidth,
        borderTopColor: this.borderTopColor,
      }),
      borderTopStyle: this.borderTopStyle || 'none',
    };
  }
}
