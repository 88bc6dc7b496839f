import { Directive, Input, type OnDestroy, booleanAttribute, inject } from '@angular/core';
import { type AbstractControlDirective, NgControl } from '@angular/forms';
import { Subject } from 'rxjs';
import { FormBoundDirective } from './form-bound.directive';
import type { SolvanceControlDirective } from './solvance-control.directive';

/** The state that all controls of a form field have in common. The field listens to `stateChanges`. */
@Directive()
export abstract class ControlStateDirective extends FormBoundDirective implements Partial<SolvanceControlDirective>, OnDestroy {
  private states = { required: false, readonly: false, focused: false };

  readonly stateChanges = new Subject<void>();
  readonly ngControl: AbstractControlDirective | null = inject(NgControl, { optional: true, self: true });

  @Input() placeholder = '';

  @Input({ transform: booleanAttribute })
  get required(): boolean {
    return this.states.required;
  }
  set required(required: boolean) {
    this.setState({ required });
  }

  /** Angular's form directives take this input, too: for a control that is bound to a form, the form's state counts. */
  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.disabledByScreen() || (this.ngControl?.disabled ?? this.disabledByForm());
  }
  set disabled(disabled: boolean) {
    this.setDisabledState(disabled);
  }

  @Input({ transform: booleanAttribute })
  get readonly(): boolean {
    return this.states.readonly;
  }
  set readonly(readonly: boolean) {
    this.setState({ readonly });
  }

  get focused(): boolean {
    return this.states.focused;
  }
  set focused(focused: boolean) {
    this.setState({ focused });
  }

  ngOnDestroy(): void {
    this.stateChanges.complete();
  }

  override setDisabledState(disabled: boolean): void {
    super.setDisabledState(disabled);
    this.stateChanges.next();
  }

  private setState(change: Partial<typeof this.states>): void {
    this.states = { ...this.states, ...change };
    this.stateChanges.next();
  }
}
