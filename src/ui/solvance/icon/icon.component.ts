import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { sheetAddress } from './expect-sheets';

/** One symbol of an icon sheet, sized and coloured by theme tokens. */
@Component({
  selector: 'solvance-icon',
  standalone: false,
  templateUrl: './icon.component.html',
  styles: `
    :host {
      display: inline-block;
      vertical-align: middle;
    }

    svg {
      display: block;
    }

    // The theme's colours may be the ground's own here.
    @media (forced-colors: active) {
      svg {
        fill: currentcolor !important;
      }

      .line-drawing {
        stroke: currentcolor !important;
        fill: none !important;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    role: 'img',
    '[attr.title]': 'ariaTitle',
    '[attr.aria-hidden]': 'ariaHidden',
    '[attr.aria-labelledby]': 'ariaLabelledBy',
  },
})
export class SolvanceIconComponent {
  @Input() icon?: string;
  @Input() iconSheet = 'system';
  /** Takes precedence over `iconSheet`. */
  @Input() collection?: string;
  /** A sheet outside the asset folder, such as one added to the icon-sheet registry. */
  @Input() iconSheetUrl?: string;
  @Input() size = 'medium';
  @Input() color?: string;
  @Input() role = 'img';
  @Input() alt?: string;
  @Input() title?: string;
  @Input() ariaTitle?: string;
  @Input() ariaLabelledBy?: string;
  @Input() ariaHidden?: boolean | 'true' | 'false';

  protected get link(): string {
    const sheet = this.iconSheetUrl || sheetAddress(this.collection || this.iconSheet);
    return `${sheet}#${this.icon ?? ''}`;
  }

  protected get isLineDrawing(): boolean {
    return !!this.icon?.includes('-outline');
  }

  protected setIconStyles(): Record<string, string> {
    const size = `var(--${this.size})`;
    const color = this.color ? `var(--${this.color})` : 'currentColor';
    const paint: Record<string, string> = this.isLineDrawing ? { stroke: color, fill: 'none' } : { fill: color };
    return { height: size, width: size, ...paint };
  }
}
