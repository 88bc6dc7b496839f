import { ChangeDetectionStrategy, Component, Input, type Type, ViewEncapsulation } from '@angular/core';
import { SolvanceControlDirective } from '~/ui/core';
import { PickerFieldDirective } from '../picker-field';

export interface Choice<T = unknown> {
  text: string;
  value: T;
}

/** One of a few values, picked from a list in a sheet. */
@Component({
  selector: 'app-choice-field',
  standalone: false,
  template: '<mp-picker-frame />',
  styleUrl: './choice-field.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: SolvanceControlDirective, useExisting: ChoiceFieldComponent },
    { provide: PickerFieldDirective, useExisting: ChoiceFieldComponent },
  ],
})
export class ChoiceFieldComponent<T = unknown> extends PickerFieldDirective<T> {
  @Input() options: Choice<T>[] = [];

  value: T | null = null;
  readonly icon = { name: 'expand_more', sheet: 'legacy_kvrui' };

  protected override async loadSheet(): Promise<Type<unknown>> {
    return (await import('./choice-sheet.component')).ChoiceSheetComponent;
  }

  get text(): string {
    return this.options.find(({ value }) => value === this.value)?.text ?? '';
  }

  get hint(): string {
    return this.placeholder;
  }

  choose(value: T): void {
    this.pick(value);
    this.close();
  }
}
