import {
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  Input,
  Output,
  ViewEncapsulation,
  booleanAttribute,
  signal,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { FormBoundDirective } from '~/ui/core';
import { nextSolvanceId } from '../styling';
import type { SolvanceRadioButtonComponent } from './radio-button.component';

export class SolvanceRadioChange {
  constructor(
    readonly source: SolvanceRadioButtonComponent,
    readonly value: unknown,
  ) {}
}

/** Holds radio buttons, one of them checked, whose value is the group's value in a form. */
@Component({
  selector: 'solvance-radio-group',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SolvanceRadioGroupComponent, multi: true }],
  host: { class: 'solvance-radio-group', role: 'radiogroup', '[attr.aria-disabled]': 'disabled || null' },
})
export class SolvanceRadioGroupComponent extends FormBoundDirective implements ControlValueAccessor {
  // Signals, so that the buttons are rendered again when the group changes.
  private readonly currentValue = signal<unknown>(null);

  /** The common name of the buttons, by which the browser moves between them by arrow key. */
  @Input() name: string = nextSolvanceId('solvance-radio-group');

  @Input()
  get value(): unknown {
    return this.currentValue();
  }
  set value(value: unknown) {
    this.currentValue.set(value ?? null);
  }

  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.isDisabled;
  }
  set disabled(disabled: boolean) {
    this.setDisabledState(disabled);
  }

  @Output() readonly change = new EventEmitter<SolvanceRadioChange>();

  /** The member has checked a button. */
  choose(change: SolvanceRadioChange): void {
    this.value = change.value;
    this.notifyForm(change.value);
    this.change.emit(change);
  }

  touched(): void {
    this.notifyTouched();
  }

  writeValue(value: unknown): void {
    this.value = value;
  }
}
