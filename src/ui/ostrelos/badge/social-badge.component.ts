import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** A link to a social network: an icon in a coloured circle. */
@Component({
  selector: 'ostrel-social-badge',
  standalone: false,
  template: `
    <a [class]="classes" [href]="href" [target]="target" [title]="alt">
      <ostrel-icon [icon]="icon" [theme]="iconTheme" [size]="iconSize" [alt]="alt" />
    </a>
  `,
  styleUrl: './social-badge.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSocialBadgeComponent {
  @Input() href = '';
  @Input() target = '';
  @Input() alt = '';
  @Input() icon = '';
  @Input() circleSize = 'md';
  @Input() circleTheme = 'primary';
  @Input() iconTheme = 'white';
  @Input() iconSize = 'md';
  /** Such as "kvr-c-social-badge--linkedin", for the colour of a network. */
  @Input() customClass = '';

  protected get classes(): string {
    const circle = `kvr-c-circle--${this.circleSize} kvr-t-circle--${this.circleTheme}`;
    return `kvr-c-social-badge ${circle} kvr-c-icon--circle ${this.customClass}`;
  }
}
