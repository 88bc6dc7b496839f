import { Directive, ElementRef, Input, inject } from '@angular/core';

/** What the library's buttons do to the element that carries them: classes by size and theme, and a way to disable even links. */
@Directive({
  host: {
    '[class]': 'hostClass',
    '[attr.aria-disabled]': "isAnchor && disabled ? 'true' : null",
    '[attr.disabled]': "!isAnchor && disabled ? 'true' : null",
    '[attr.tabindex]': "isAnchor && disabled ? '-1' : null",
    '(click)': '_anchorClickHandler($event)',
  },
})
export abstract class KvrButtonHostDirective {
  protected readonly isAnchor = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.tagName === 'A';
  /** The rest of the class names "kvr-c-…" and "kvr-t-…". */
  protected abstract readonly kind: string;
  private themeClass = '';

  abstract size: string;
  @Input() disabled?: boolean;
  @Input() icon?: string;

  /** An empty theme keeps the one before. */
  @Input() set theme(theme: string | undefined) {
    if (theme) this.themeClass = `kvr-t-${this.kind}--${theme}`;
  }

  protected get hostClass(): string {
    const name = `kvr-c-${this.kind}`;
    const disabled = this.isAnchor && this.disabled ? `${name}--disabled` : '';
    return `${name} ${name}--${this.size} ${this.themeClass} ${disabled}`;
  }

  /** Only keeps a disabled link from being followed: the caller's own handlers run all the same. */
  protected _anchorClickHandler(event: Event): void {
    if (this.isAnchor && this.disabled) event.preventDefault();
  }
}
