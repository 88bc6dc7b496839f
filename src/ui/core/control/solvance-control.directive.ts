import type { AbstractControlDirective } from '@angular/forms';
import type { Observable } from 'rxjs';

/**
 * What a form control tells the form field around it. A control of any component set provides itself under this class
 * (`{ provide: SolvanceControlDirective, useExisting: … }`), and the field finds it in its content.
 */
export abstract class SolvanceControlDirective<T = unknown> {
  abstract value: T;
  /** Emits whenever something that the field shows may have changed; completes with the control. */
  abstract readonly stateChanges: Observable<void>;
  /** Id of the element that takes focus: the field's label points to it. */
  abstract readonly id: string;
  abstract readonly placeholder: string;
  /** The form binding of the control, or of its group. */
  abstract readonly ngControl: AbstractControlDirective | null | undefined;
  abstract readonly focused: boolean;
  abstract readonly empty: boolean;
  abstract readonly required: boolean;
  abstract readonly disabled: boolean;
  abstract readonly readonly: boolean;
  abstract readonly autofilled?: boolean;
  /** Kind of control, for styling: the field gets the class `solvance-control-type-<controlType>`. */
  abstract readonly controlType?: string;
  /** A click anywhere in the field's frame. */
  abstract onContainerClick?(event: MouseEvent): void;
}
