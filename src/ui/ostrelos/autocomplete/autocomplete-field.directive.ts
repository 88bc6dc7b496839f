/*
 * Connects a native text field to the autocomplete around it and keeps no state of its own. The
 * owner's id, texts and flags are bound to the element, whose focus, typing, key and blur events
 * go straight to the owner's methods. The list and its highlighted row are named to assistive
 * technology only while the list is shown, since their ids would otherwise lead nowhere.
 */
import { type AfterContentChecked, Directive, ElementRef, inject } from '@angular/core';
import { KvrAutocompleteComponent } from './autocomplete.component';

/** What the text input and the text area of an autocomplete have in common. */
@Directive({
  selector: 'input[kvrAutocompleteField], textarea[kvrAutocompleteField]',
  standalone: false,
  host: {
    class: 'kvr-c-autocomplete__input',
    autocomplete: 'off',
    'aria-autocomplete': 'list',
    '[class.kvr-c-autocomplete__input--disabled]': 'owner.isDisabled',
    '[id]': 'owner.inputId',
    '[placeholder]': 'owner.placeholder',
    '[readOnly]': 'owner.isReadOnly',
    '[attr.aria-label]': 'owner.label || owner.placeholder || null',
    '[attr.aria-controls]': 'owner.isListShown ? owner.inputId + "-list" : null',
    '[attr.aria-activedescendant]': 'owner.isListShown && owner.selectedIdx() >= 0 ? owner.rowId(owner.selectedIdx()) : null',
    '(focus)': 'owner.handleFocus($event)',
    '(click)': 'owner.isOpen() || owner.handleFocus($event)',
    '(input)': 'owner.typed()',
    '(keydown)': 'owner.holdKey($event)',
    '(keyup)': 'owner.keyReleased($event)',
    '(blur)': 'owner.handleBlur()',
  },
})
export class KvrAutocompleteFieldDirective implements AfterContentChecked {
  private readonly element = inject<ElementRef<HTMLInputElement | HTMLTextAreaElement>>(ElementRef).nativeElement;
  protected readonly owner = inject(KvrAutocompleteComponent);

  /** Runs after `[formControl]` has set `disabled`, which ignores the `isDisabled` input. */
  ngAfterContentChecked(): void {
    // `owner.isDisabled` asks the `formControl` input first, then the component's own state;
    // writing it at each check follows both.
    this.element.disabled = this.owner.isDisabled;
  }
}
