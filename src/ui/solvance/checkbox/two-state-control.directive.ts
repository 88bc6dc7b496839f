import {
  ChangeDetectorRef,
  Directive,
  type ElementRef,
  HostAttributeToken,
  Input,
  booleanAttribute,
  inject,
  numberAttribute,
} from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';

/** What checkbox and slide toggle share: an on/off form control around a native checkbox that takes focus, keys and clicks. */
@Directive({
  host: {
    // The native input is the tab stop, whatever the screen wrote on the element.
    '[attr.tabindex]': '-1',
    '(focus)': 'focus()',
    '(blur)': 'blurred($event)',
  },
})
export abstract class TwoStateControlDirective implements ControlValueAccessor {
  protected readonly changes = inject(ChangeDetectorRef);
  private notifyForm?: (checked: boolean) => void;
  private notifyTouched?: () => void;

  protected abstract readonly native: ElementRef<HTMLInputElement>;
  protected abstract readonly defaultId: string;
  abstract id: string;
  abstract focused: boolean;

  @Input() name: string | null = null;
  @Input() labelPosition: 'after' | 'before' = 'after';
  @Input('aria-labelledby') ariaLabelledby: string | null = null;
  @Input({ transform: booleanAttribute }) checked = false;
  @Input({ transform: booleanAttribute }) disabled = false;
  @Input({ transform: booleanAttribute }) required = false;
  @Input({ transform: (value: unknown) => numberAttribute(value, 0) }) tabIndex = numberAttribute(
    inject(new HostAttributeToken('tabindex'), { optional: true }),
    0,
  );

  get inputId(): string {
    return `${this.id || this.defaultId}-input`;
  }

  /** Changes the state and the form's value. Only a member's own change is announced as `change`. */
  toggle(): void {
    this.checked = !this.checked;
    this.notifyForm?.(this.checked);
    this.changes.markForCheck();
  }

  focus(): void {
    if (this.disabled) return;
    this.focused = true;
    this.native.nativeElement.focus();
  }

  protected blurred({ relatedTarget }: FocusEvent): void {
    // The element hands its focus on to the native input: the member has not left yet.
    if (relatedTarget === this.native.nativeElement) return;
    if (!this.disabled) this.focused = false;
    // Later than the handlers of this event: a form that reacts to "touched" may draw again.
    queueMicrotask(() => {
      this.notifyTouched?.();
      this.changes.markForCheck();
    });
  }

  /** Takes over the member's choice: first the form hears of it, then `announce` tells the screen. */
  protected choose(checked: boolean, announce: () => void): void {
    this.checked = checked;
    this.notifyForm?.(checked);
    announce();
    // A listener may have put the old state back; the binding would see no change and leave the native input as clicked.
    this.native.nativeElement.checked = this.checked;
  }

  writeValue(value: unknown): void {
    this.checked = !!value;
    this.changes.markForCheck();
  }

  registerOnChange(notify: (checked: boolean) => void): void {
    this.notifyForm = notify;
  }

  registerOnTouched(notify: () => void): void {
    this.notifyTouched = notify;
  }

  setDisabledState(disabled: boolean): void {
    this.disabled = disabled;
    this.changes.markForCheck();
  }
}
