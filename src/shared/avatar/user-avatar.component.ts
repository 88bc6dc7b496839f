import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';

/** A person's picture in a circle, or their initials when there is no picture. */
@Component({
  selector: 'app-user-avatar',
  standalone: false,
  template: `
    @if (showAvatarWithTitle) {
      <ostrel-avatar theme="secondary" [size]="avatarSize">{{ avatarTitle }}</ostrel-avatar>
    }
    @if (avatarUrl) {
      <div class="kvr-c-avatar"><img [class]="'kvr-c-circle--' + avatarSize" [src]="avatarUrl" alt="" /></div>
    }
  `,
  styles: `
    .kvr-c-avatar img {
      display: block;
      object-fit: cover;
    }

    .kvr-c-avatar .kvr-c-circle--xlg {
      min-width: 4.0005rem;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UserAvatarComponent {
  @Input() avatarTitle?: string;
  @Input() avatarUrl?: string | SafeUrl | null;
  /** A circle size: "lg", "xlg", "xxlg" … */
  @Input() avatarSize = 'lg';

  get showAvatarWithTitle(): boolean {
    return !this.avatarUrl && !!this.avatarTitle;
  }
}
