import { ChangeDetectorRef, Directive, type ElementRef, Input, booleanAttribute, inject } from '@angular/core';
import { FormBoundDirective } from '../control';

/** What checkbox, slide toggle and radio button share: a drawn face over a native input that takes focus, keys and clicks. */
@Directive({
  host: {
    // The native input is the tab stop, whatever the screen wrote on the element.
    '[attr.tabindex]': '-1',
    '(focus)': 'focus()',
    '(blur)': 'blurred($event)',
  },
})
export abstract class NativeControlDirective extends FormBoundDirective {
  protected readonly changes = inject(ChangeDetectorRef);

  protected abstract readonly native: ElementRef<HTMLInputElement>;
  protected abstract readonly defaultId: string;
  abstract id: string;
  abstract disabled: boolean;
  abstract focused: boolean;

  @Input() labelPosition: 'after' | 'before' = 'after';
  @Input({ transform: booleanAttribute }) required = false;

  get inputId(): string {
    return `${this.id || this.defaultId}-input`;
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
    // Waits for the other handlers of this event: a form that reacts to "touched" may render again.
    queueMicrotask(() => {
      this.touched();
      this.changes.markForCheck();
    });
  }

  /** The member has left the control. */
  protected touched(): void {
    this.notifyTouched();
  }
}
