import { Directive, EventEmitter, inject, Input, Output } from '@angular/core';
import { MpFieldsComponent } from './fields.component';

/**
 * One labelled control of a panel, bound both ways: `[(value)]="config.width"`. Stored pages may hold values of other types than
 * it writes.
 */
@Directive({ host: { class: 'columns' } })
export abstract class MpFieldDirective<T, Stored = T> {
  private readonly fields = inject(MpFieldsComponent);

  @Input() label = '';
  @Input() hint = '';
  @Input() disabled = false;
  @Input() value?: T | Stored | null;
  @Output() readonly valueChange = new EventEmitter<T>();

  protected change(value: T): void {
    this.value = value;
    this.valueChange.emit(value);
    this.fields.changed.emit();
  }
}

/** A field with a list to choose from: the values, or the values by the texts that are shown for them. */
@Directive()
export abstract class MpChoiceFieldDirective<T> extends MpFieldDirective<T> {
  @Input() options: readonly T[] | Readonly<Record<string, T>> = [];

  protected get choices(): { text: string; value: T }[] {
    const { options } = this;
    return Array.isArray(options)
      ? options.map((value: T) => ({ text: String(value), value }))
      : Object.entries(options as Record<string, T>).map(([text, value]) => ({ text, value }));
  }
}
