import { ChangeDetectionStrategy, Component, ElementRef, Input, ViewChild } from '@angular/core';
import { MpChoiceFieldDirective, MpFieldDirective } from './field.directive';

/** A line of text, or several. The element's content is shown after the label, such as a link to help. */
@Component({
  selector: 'mp-text-field',
  standalone: false,
  template: `<solvance-control>
    <solvance-label>{{ label }} <ng-content /></solvance-label>
    @if (multiline) {
      <textarea solvanceInput rows="4" [disabled]="disabled" [ngModel]="value" (ngModelChange)="change($event)"></textarea>
    } @else {
      <input
        solvanceInput
        type="text"
        [placeholder]="placeholder"
        [disabled]="disabled"
        [ngModel]="value"
        (ngModelChange)="change($event)"
      />
    }
    @if (hint) {
      <solvance-hint>{{ hint }}</solvance-hint>
    }
  </solvance-control>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpTextFieldComponent extends MpFieldDirective<string, number> {
  @Input() placeholder = '';
  @Input() multiline = false;
}

/** Stores a number, or null once it is emptied. More than `max` can't be entered. */
@Component({
  selector: 'mp-number-field',
  standalone: false,
  template: `<solvance-control>
    <solvance-label>{{ label }}</solvance-label>
    <input #field solvanceInput type="number" [max]="max" [ngModel]="value" (ngModelChange)="limit($event)" />
    @if (hint) {
      <solvance-hint>{{ hint }}</solvance-hint>
    }
  </solvance-control>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpNumberFieldComponent extends MpFieldDirective<number | null> {
  @ViewChild('field', { read: ElementRef }) private readonly field!: ElementRef<HTMLInputElement>;

  @Input() max = Infinity;

  protected limit(value: number | null): void {
    if (value !== null && value > this.max) this.field.nativeElement.valueAsNumber = value = this.max;
    this.change(value);
  }
}

/** A switch behind its caption. */
@Component({
  selector: 'mp-toggle-field',
  standalone: false,
  template: `<solvance-slide-toggle
      labelPosition="before"
      [disabled]="disabled"
      [ngModel]="value"
      (ngModelChange)="change($event)"
    >
      {{ label }}
    </solvance-slide-toggle>
    @if (hint) {
      <p>{{ hint }}</p>
    }`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpToggleFieldComponent extends MpFieldDirective<boolean> {}

/** A drop-down list. What was chosen can be cleared again, unless `clear` is off. */
@Component({
  selector: 'mp-select-field',
  standalone: false,
  templateUrl: './select-field.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpSelectFieldComponent<T> extends MpChoiceFieldDirective<T> {
  @Input() clear = true;
}

/** A drop-down list of the theme's sizes or colours. Stores the bare name of the design token. */
@Component({
  selector: 'mp-token-field',
  standalone: false,
  templateUrl: './select-field.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpTokenFieldComponent extends MpChoiceFieldDirective<string> {
  protected readonly clear = true;

  /** CSS values by their custom properties. */
  @Input({ required: true }) tokens: Record<string, string> = {};
  /** Shows only the names of the tokens, without their values. */
  @Input() bare = false;

  protected override get choices(): { text: string; value: string }[] {
    return Object.entries(this.tokens).map(([property, css]) => {
      const value = property.slice(2);
      return { value, text: this.bare ? value : `${value}: ${css}` };
    });
  }
}

/** Radio buttons, which show all choices at once. */
@Component({
  selector: 'mp-radio-field',
  standalone: false,
  template: `<span class="solvance-label" aria-hidden="true">{{ label }}</span>
    <solvance-radio-group [attr.aria-label]="label" [ngModel]="value" (ngModelChange)="change($event)">
      @for (choice of choices; track choice.text) {
        <solvance-radio-button class="solvance-spacer--margin-right-small-4" [value]="choice.value">
          {{ choice.text }}
        </solvance-radio-button>
      }
    </solvance-radio-group>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpRadioFieldComponent<T> extends MpChoiceFieldDirective<T> {}
