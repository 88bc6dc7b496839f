import { UniqueSelectionDispatcher } from '@angular/cdk/collections';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  Input,
  type OnChanges,
  type OnDestroy,
  Output,
  type SimpleChanges,
  ViewChild,
  ViewEncapsulation,
  booleanAttribute,
  inject,
} from '@angular/core';
import { NativeControlDirective } from '~/ui/core';
import { nextSolvanceId } from '../styling';
import { SolvanceRadioChange, SolvanceRadioGroupComponent } from './radio-group.component';

/** One choice of a radio group, or of all buttons that share its name. */
@Component({
  selector: 'solvance-radio-button',
  standalone: false,
  templateUrl: './radio-button.component.html',
  styleUrl: './radio-button.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'solvance-radio-button',
    '[attr.id]': 'id',
    // The ARIA names go to the native input, so the host must not keep them.
    '[attr.aria-label]': 'null',
    '[attr.aria-labelledby]': 'null',
    '[attr.aria-describedby]': 'null',
    '[class.solvance-radio-button--align-end]': 'labelPosition === "before"',
    '[class.solvance-radio-button--disabled]': 'disabled',
    '[class.solvance-radio-button--focused]': 'focused',
  },
})
export class SolvanceRadioButtonComponent extends NativeControlDirective implements OnChanges, OnDestroy {
  protected readonly group = inject(SolvanceRadioGroupComponent, { optional: true });
  private readonly dispatcher = inject(UniqueSelectionDispatcher);
  private checkedAlone = false;
  private disabledAlone = false;

  @ViewChild('native', { static: true }) protected readonly native!: ElementRef<HTMLInputElement>;
  protected readonly defaultId = nextSolvanceId('solvance-radio-button');
  focused = false;

  @Input() id = this.defaultId;
  @Input() name?: string;
  @Input() value: unknown;
  @Input('aria-label') ariaLabel: string | null = null;
  @Input('aria-labelledby') ariaLabelledby: string | null = null;
  @Input('aria-describedby') ariaDescribedby: string | null = null;

  @Input({ transform: booleanAttribute })
  get checked(): boolean {
    return this.group ? this.group.value === this.value : this.checkedAlone;
  }
  set checked(checked: boolean) {
    this.checkedAlone = checked;
    // Outside a group, this unchecks the other buttons of the same name.
    if (checked && !this.group) this.dispatcher.notify(this.id, this.name ?? '');
    this.changes.markForCheck();
  }

  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.disabledAlone || !!this.group?.disabled;
  }
  set disabled(disabled: boolean) {
    this.disabledAlone = disabled;
  }

  @Output() readonly change = new EventEmitter<SolvanceRadioChange>();

  private readonly stopListening = this.dispatcher.listen((id, name) => {
    if (id !== this.id && name && name === this.name) this.checked = false;
  });

  ngOnChanges({ checked }: SimpleChanges): void {
    // A bound `checked` changes the group's value. That has to wait until here, since `value` may be bound after `checked`.
    if (!checked || !this.group) return;
    if (this.checkedAlone) this.group.value = this.value;
    else if (!checked.firstChange && this.checked) this.group.value = null;
  }

  ngOnDestroy(): void {
    this.stopListening();
  }

  protected chosen(event: Event): void {
    // The native `change` event would bubble up to the listeners of this component's own `change`.
    event.stopPropagation();
    const change = new SolvanceRadioChange(this, this.value);
    this.checked = true;
    this.group?.choose(change);
    this.change.emit(change);
  }

  protected override touched(): void {
    this.group?.touched();
  }
}
