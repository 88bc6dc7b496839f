import { ChangeDetectionStrategy, Component, inject, InjectionToken, Input, ViewEncapsulation } from '@angular/core';

/** Provided by a component that has no room for avatars. */
export const KVR_NO_AVATARS = new InjectionToken<true>('KVR_NO_AVATARS');

/** A person's initials, given as its content, in a coloured circle, or their photo. */
@Component({
  selector: 'ostrel-avatar',
  standalone: false,
  template: `
    <div class="kvr-c-avatar" [class]="customClass">
      @if (photo) {
        <img [class]="'kvr-c-circle--' + size" [src]="src" [alt]="alt" />
      } @else {
        <div [class]="'kvr-c-circle--' + size + ' kvr-t-circle--' + theme"><ng-content /></div>
      }
      @if (dropdownIcon) {
        <div class="kvr-c-circle--xxsm kvr-c-icon--circle kvr-c-avatar__dropdown-icon">
          <ostrel-icon icon="expand_more" size="md" role="presentation" [ariaHidden]="true" />
        </div>
      }
    </div>
  `,
  styleUrl: './avatar.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrAvatarComponent {
  @Input() size = 'lg';
  /** The colour theme of the circle around initials. */
  @Input() theme = 'primary';
  @Input() customClass = '';
  /** Shows the picture at `src` instead of the initials. */
  @Input() photo = false;
  @Input() src = '';
  @Input() alt = '';
  @Input() dropdownIcon = false;

  constructor() {
    if (inject(KVR_NO_AVATARS, { optional: true })) throw new Error('Avatar component disallowed in ostrel-header2');
  }
}
