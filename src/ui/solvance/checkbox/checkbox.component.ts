/*
 * A checkbox around a native input. The checked state and the handling of a choice come from
 * `TwoStateControlDirective`; this component adds the id, the labels and the change event, and
 * registers itself as the value accessor for Angular forms.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  Input,
  Output,
  ViewChild,
  ViewEncapsulation,
  booleanAttribute,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TwoStateControlDirective } from '~/ui/core';
import { nextSolvanceId } from '../styling';

/**
 * What `change` emits. Both fields are filled right after construction, in `clicked`.
 */
export class SolvanceCheckboxChange {
  source!: SolvanceCheckboxComponent;
  checked!: boolean;
}

/** A tick box with its label. Works by itself and in forms. */
@Component({
  selector: 'solvance-checkbox',
  standalone: false,
  templateUrl: './checkbox.component.html',
  styleUrl: './checkbox.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SolvanceCheckboxComponent, multi: true }],
  host: {
    class: 'solvance-checkbox',
    '[id]': 'id',
    '[class.solvance-checkbox--checked]': 'checked',
    '[class.solvance-checkbox--focused]': 'focused',
    '[class.solvance-checkbox--disabled]': 'disabled',
    '[class.solvance-checkbox--align-end]': 'labelPosition === "before"',
  },
})
export class SolvanceCheckboxComponent extends TwoStateControlDirective {
  @ViewChild('native', { static: true }) protected readonly native!: ElementRef<HTMLInputElement>;
  /**
   * Must stay above `id`, since fields are initialised in order and `id` starts with this value.
   */
  protected readonly defaultId = nextSolvanceId('solvance-checkbox');

  @Input() id = this.defaultId;
  @Input('aria-label') ariaLabel = '';
  @Input('aria-labelledby') ariaLabelledby: string | null = null;
  @Input() value?: string;
  @Input({ transform: booleanAttribute }) focused = false;
  @Output() readonly change = new EventEmitter<SolvanceCheckboxChange>();

  /**
   * Asks for the opposite state and leaves the emitting to a callback, which reads `checked` only
   * when `choose` runs it.
   */
  protected clicked(): void {
    this.choose(!this.checked, () => {
      this.change.emit(Object.assign(new SolvanceCheckboxChange(), { source: this, checked: this.checked }));
    });
  }
}
