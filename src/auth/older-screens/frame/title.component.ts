/*
 * Sets an icon before an `h2` heading, whose text comes from whatever the page places between this
 * component's tags.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';

/** The line with an icon that begins a sign-in page. */
@Component({
  selector: 'ostrel-auth-title',
  standalone: false,
  template: '<ostrel-icon size="xlg" [icon]="icon" [alt]="alt" /><h2><ng-content /></h2>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'auth-c-container__content--title' },
})
export class AuthTitleComponent {
  @Input({ required: true }) icon = '';
  /**
   * Handed on to the icon as its alternative text.
   */
  @Input() alt?: string;
}
