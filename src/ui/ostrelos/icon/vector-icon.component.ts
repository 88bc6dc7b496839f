/*
 * Draws one symbol through a use element, whose reference is the current prefix followed by the
 * icon's name. The title falls back to that name if there is no alt text, and goes away when the
 * picture is hidden from screen readers.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { injectIconPrefix } from './icon-prefix';

/** A large picture of the vector sprite, such as the logo. */
@Component({
  selector: 'ostrel-vector-icon',
  standalone: false,
  template: `
    <svg
      [class]="'kvr-c-vector-icon kvr-c-vector-icon--' + size + ' ' + customClass"
      [attr.role]="role"
      [attr.aria-hidden]="ariaHidden"
    >
      @if (!ariaHidden) {
        <title>{{ alt || icon }}</title>
      }
      <use [attr.xlink:href]="(prefix$ | async) + icon" />
    </svg>
  `,
  styleUrl: './vector-icon.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrVectorIconComponent {
  @Input() icon = '';
  @Input() size = 'sm';
  @Input() customClass = '';
  @Input() role = 'img';
  @Input() alt?: string;
  @Input() ariaHidden?: boolean;

  /**
   * May change from the file's address to an id in the page after a preload; the async pipe then
   * renews the reference.
   */
  protected readonly prefix$ = injectIconPrefix('vector');
}
