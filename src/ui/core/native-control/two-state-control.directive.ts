import { Directive, HostAttributeToken, Input, booleanAttribute, inject, numberAttribute } from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';
import { NativeControlDirective } from './native-control.directive';

/** The on/off form control behind checkbox and slide toggle. */
@Directive()
export abstract class TwoStateControlDirective extends NativeControlDirective implements ControlValueAccessor {
  @Input() name: string | null = null;
  @Input({ transform: booleanAttribute }) checked = false;
  @Input({ transform: (value: unknown) => numberAttribute(value, 0) }) tabIndex = numberAttribute(
    inject(new HostAttributeToken('tabindex'), { optional: true }),
    0,
  );

  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.isDisabled;
  }
  set disabled(disabled: boolean) {
    this.setDisabledState(disabled);
  }

  /** Changes the state and the form's value. Only a member's own change is announced as `change`. */
  toggle(): void {
    this.checked = !this.checked;
    this.notifyForm(this.checked);
    this.changes.markForCheck();
  }

  /** Takes over the member's choice: first the form hears of it, then `announce` tells the screen. */
  protected choose(checked: boolean, announce: () => void): void {
    this.checked = checked;
    this.notifyForm(checked);
    announce();
    // A listener may have put the old state back; the binding would see no change and leave the native input as clicked.
    this.native.nativeElement.checked = this.checked;
  }

  writeValue(value: unknown): void {
    this.checked = !!value;
    this.changes.markForCheck();
  }
}
