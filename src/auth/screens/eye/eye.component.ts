/*
 * Draws a toggle that keeps no state of its own: icon and pressed state are read from the password
 * field's directive, and a click flips that directive.
 */
import { ChangeDetectionStrategy, Component, Input, NgModule } from '@angular/core';
import { SolvanceIconModule, type SolvancePasswordRedactionDirective } from '~/ui/solvance';

/** The button that shows or hides the text of a password field, to be put into the field's suffix. */
@Component({
  selector: 'auth-eye',
  standalone: false,
  template: `
    <button type="button" [attr.aria-label]="label" [attr.aria-pressed]="!mask.maskField" (click)="mask.toggleMaskField()">
      <solvance-icon
        collection="action"
        size="small-4"
        ariaHidden="true"
        [icon]="mask.maskField ? 'b-eye-outline' : 'eye-outline'"
      />
    </button>
  `,
  styles: `
    button {
      display: flex;
      padding: 12px 16px;
      border: 0;
      background: none;
      color: var(--primary);
      cursor: pointer;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EyeComponent {
  /**
   * While maskField is true the text is hidden and aria-pressed is false; pressed means that the
   * password can be read.
   */
  @Input({ required: true }) mask!: SolvancePasswordRedactionDirective;
  /**
   * The icon is hidden from screen readers, which leaves this as the button's name.
   */
  @Input({ required: true }) label!: string;
}

@NgModule({ declarations: [EyeComponent], imports: [SolvanceIconModule], exports: [EyeComponent] })
export class EyeModule {}
