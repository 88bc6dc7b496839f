/*
 * Draws a box whose form comes from a class name and whose look comes from inline styles built out
 * of the inputs. Projected content stands inside it.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { type SolvanceStyleMap, toCssVarMap } from '../styling';

/** A coloured shape around an initial or an icon. */
@Component({
  selector: 'solvance-shape',
  standalone: false,
  template: `<div class="solvance-shape" [class]="'solvance-shape--' + shape" [style]="setShapeStyles()"><ng-content /></div>`,
  styleUrl: './shape.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceShapeComponent {
  /**
   * Becomes the end of a class name, such as `solvance-shape--circle`, so a new shape needs a
   * matching style rule.
   */
  @Input() shape = 'circle';
  @Input() color = 'primary';
  @Input() onColor = 'on-primary';
  @Input() size = 'medium-3';
  @Input() borderWidth = '1px';
  @Input() borderStyle = 'solid';
  /** No theme has a colour "none": the border takes the colour of the text. */
  @Input() borderColor = 'none';
  @Input() top?: string;
  @Input() bottom?: string;

  /**
   * Border width and style are plain CSS values; the rest are names that pass through
   * `toCssVarMap`. One `size` sets both height and width.
   */
  protected setShapeStyles(): SolvanceStyleMap {
    return {
      borderWidth: this.borderWidth,
      borderStyle: this.borderStyle,
      ...toCssVarMap({
        background: this.color,
        height: this.size,
        width: this.size,
        borderColor: this.borderColor,
        color: this.onColor,
        marginTop: this.top,
        marginBottom: this.bottom,
      }),
    };
  }
}
