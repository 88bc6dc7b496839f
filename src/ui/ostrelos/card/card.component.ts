import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

function toRadius(value: unknown): number {
  return Number(value) || 0;
}

/** A panel with header, content and footer, below an alert and a picture if there are any. */
@Component({
  selector: 'ostrel-card',
  standalone: false,
  templateUrl: './card.component.html',
  styleUrl: './card.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCardComponent {
  /** The colour theme of the border at the top. */
  @Input() theme?: string;
  @Input() cardBgTheme?: string;
  @Input() hideBorder = false;
  @Input() isHoverShadow = false;
  /** In pixels. */
  @Input({ transform: toRadius }) cardBorderRadius?: number;

  @Input() cardAlert = false;
  @Input() cardAlertTheme?: string;
  @Input() cardAlertIcon?: string;
  @Input() cardAlertTitle?: string;
  @Input() cardAlertMessage?: string;
  /** The alert shows `ostrel-card-alert-content` instead. */
  @Input() customAlertContent = false;
  /** The alerts of cards with the same id get one height inside an `ostrel-equalizer`. */
  @Input() cardAlertEqualizer = 'cardAlertEqualizer';

  @Input() topperImageUrl?: string;
  @Input() topperHeight: number | string = '300';
  @Input() topperBackgroundSize = 'cover';
  @Input() topperBackgroundPosition = 'center';
  @Input() topperCaption?: string;

  @Input() cardHeaderBg?: string;
  @Input() cardContentBg?: string;
  @Input() cardFooterBg?: string;
  @Input() cardHeaderPadding?: string;
  @Input() cardContentPadding?: string;
  @Input() cardFooterPadding?: string;
  @Input() cardHeaderBgHover?: string;
  @Input() cardContentBgHover?: string;
  @Input() cardFooterBgHover?: string;

  protected get themeClasses(): string {
    return `${this.theme ? `kvr-t-card--${this.theme}` : ''} ${this.cardBgTheme ? `kvr-t-card--bg--${this.cardBgTheme}` : ''}`;
  }

  protected get topperImage(): string {
    return `url(${JSON.stringify(this.topperImageUrl)})`;
  }
}
