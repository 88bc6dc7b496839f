import { AutofillMonitor } from '@angular/cdk/text-field';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Input,
  type OnDestroy,
  type OnInit,
  ViewEncapsulation,
  inject,
} from '@angular/core';
import { ControlStateDirective, SolvanceControlDirective, SteadyNumberDirective } from '~/ui/core';
import { nextSolvanceId } from '../styling';

const unsupportedTypes = ['button', 'checkbox', 'file', 'hidden', 'image', 'radio', 'range', 'reset', 'submit'];

/** Makes a native text input or text area the control of the field around it. */
@Component({
  selector: 'input[solvanceInput], textarea[solvanceInput]',
  exportAs: 'solvanceInput',
  standalone: false,
  template: '',
  styleUrl: './input.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SolvanceControlDirective, useExisting: SolvanceInputComponent }],
  hostDirectives: [SteadyNumberDirective],
  host: {
    class: 'solvance-input',
    '[disabled]': 'disabled',
    '[required]': 'required',
    '[attr.readonly]': 'readonly || null',
    '[attr.aria-invalid]': 'ngControl?.invalid',
    '[attr.aria-required]': 'required',
    '[attr.id]': 'id',
    '[attr.placeholder]': 'placeholder || null',
    '(focus)': 'focused = true',
    '(blur)': 'focused = false',
    '(input)': 'stateChanges.next()',
  },
})
export class SolvanceInputComponent extends ControlStateDirective implements SolvanceControlDirective, OnInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLInputElement | HTMLTextAreaElement>>(ElementRef).nativeElement;
  private readonly autofill = inject(AutofillMonitor);

  autofilled = false;

  @Input() id = nextSolvanceId('solvance-input');

  /** Also set on the element: a binding to `type` reaches only this component. */
  @Input()
  get type(): string {
    return this.element.type;
  }
  set type(type: string) {
    if (unsupportedTypes.includes(type)) throw new Error(`solvanceInput does not support the input type "${type}".`);
    if (this.element instanceof HTMLInputElement) this.element.type = type || 'text';
  }

  @Input()
  get value(): string {
    return this.element.value;
  }
  set value(value: string | null | undefined) {
    if (value === this.element.value) return;
    this.element.value = value ?? '';
    this.stateChanges.next();
  }

  get empty(): boolean {
    // A number field holds no value while its text is no number.
    return !this.element.value && !this.element.validity.badInput;
  }

  ngOnInit(): void {
    this.autofill.monitor(this.element).subscribe(({ isAutofilled }) => {
      this.autofilled = isAutofilled;
      this.stateChanges.next();
    });
  }

  override ngOnDestroy(): void {
    this.autofill.stopMonitoring(this.element);
    super.ngOnDestroy();
  }

  onContainerClick(): void {
    // Focusing again would move the caret on some phones.
    if (!this.focused) this.element.focus();
  }
}
