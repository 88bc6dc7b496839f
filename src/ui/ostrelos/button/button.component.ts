/*
 * Styles links, buttons and inputs as text buttons. The base directive supplies the class names
 * for size and theme and the handling of the disabled state; this component adds its own
 * modifiers, the flags by host bindings and the screen width through the class string.
 */
import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { KvrButtonHostDirective } from './button-host.directive';

@Component({
  selector: 'a[ostrel-button], button[ostrel-button], input[ostrel-button]',
  standalone: false,
  templateUrl: './button.component.html',
  styleUrl: './button.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class.kvr-c-button--flat]': 'flat',
    '[class.kvr-c-button--outline]': 'outline',
    '[class.kvr-c-button--reverse]': 'reverse',
    '[class.kvr-c-button--expanded]': 'expanded',
    '[class.kvr-c-button--active]': 'active',
    '[class.kvr-c-button--multiline-text]': 'multilineText',
  },
})
export class KvrButtonComponent extends KvrButtonHostDirective {
  protected readonly kind = 'button';
  private expandedClass = '';

  @Input() size = 'md';
  @Input() flat = false;
  @Input() outline = false;
  @Input() reverse = false;
  @Input() expanded = false;
  /** Marks the chosen button of a group. */
  @Input() active = false;
  @Input() multilineText = false;
  @Input() iconPosition?: string;

  /** The widest screen on which the button takes the full width: "small", "medium" or "large". Empty keeps the one before. */
  @Input() set expandedOn(screen: string | undefined) {
    if (screen) this.expandedClass = `kvr-c-button--expanded-${screen}-down`;
  }

  /**
   * The inherited `[class]` binding reads this override. With size `md`, theme `alert` and
   * `expandedOn` set to `small`, it yields `kvr-c-button`, `kvr-c-button--md`,
   * `kvr-t-button--alert` and `kvr-c-button--expanded-small-down`.
   */
  protected override get hostClass(): string {
    return `${super.hostClass} ${this.expandedClass}`;
  }
}
