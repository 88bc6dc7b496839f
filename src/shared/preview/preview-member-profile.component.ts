import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';

/** The person whom a details screen is about: avatar and full name. */
@Component({
  selector: 'app-preview-member-profile',
  standalone: false,
  template: `
    <div class="tc-c-preview-member-profile">
      <app-user-avatar [avatarTitle]="avatarTitle" [avatarUrl]="avatarUrl" [avatarSize]="avatarSize" />
      <div class="tc-c-preview-member-profile__full-name" solvanceType="title-3">{{ userFullName }}</div>
    </div>
  `,
  styles: `
    .tc-c-preview-member-profile {
      display: flex;
      align-items: center;
    }

    .tc-c-preview-member-profile app-user-avatar {
      flex: none;
      margin-right: var(--small-5);
    }

    .tc-c-preview-member-profile__full-name {
      color: var(--primary-variant);
      overflow-wrap: anywhere;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewMemberProfileComponent {
  @Input() avatarTitle = '';
  @Input() avatarUrl: string | SafeUrl | null = '';
  @Input() avatarSize = '';
  @Input() userFullName = '';
}
