/*
 * Holds the state of a chip and turns its size into CSS variables. The size comes in by `setSize`,
 * not by an input: the class offers itself as `SOLVANCE_SIZEABLE`, with `forwardRef` because the
 * decorator names the class before it exists. Focus and blur on the host pass through
 * `_focusChanged`, while dismissal only emits an event.
 */
import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  forwardRef,
  Input,
  Output,
  signal,
} from '@angular/core';
import { Subject } from 'rxjs';
import { SOLVANCE_CHIP_SIZES, SOLVANCE_SIZEABLE, type SolvanceSize, type SolvanceSizeable, toCssVarMap } from '../styling';

/** A compact tag. Its owner takes it away when it asks to be dismissed. */
@Component({
  selector: 'solvance-chip',
  standalone: false,
  templateUrl: './chip.component.html',
  styleUrl: './chip.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_SIZEABLE, useExisting: forwardRef(() => SolvanceChipComponent) }],
  host: {
    '[class.solvance-chip--focused]': 'focused',
    '(focus)': '_focusChanged(true)',
    '(blur)': '_focusChanged(false)',
  },
})
export class SolvanceChipComponent implements SolvanceSizeable {
  @Input({ transform: booleanAttribute }) isDisabled = false;
  @Input({ transform: booleanAttribute }) isRemovable = false;
  @Input({ transform: booleanAttribute }) hasAvatar = false;
  @Input() color = 'support';
  @Input() closeIconSize = 'small-4';
  @Input() customClass = '';
  // The chip accepts these three inputs, which don't change its look.
  @Input() isDark = false;
  /**
   * Turns a bound null or undefined into `default`, while an empty string stays as it is.
   */
  @Input({ transform: (theme: string | null | undefined) => theme ?? 'default' }) theme = 'default';
  @Input() flag?: string;

  @Output() readonly onDismissClick = new EventEmitter<true>();
  /** Emits whenever the chip gains or loses the focus. */
  readonly stateChanges = new Subject<void>();

  protected focused = false;
  /**
   * Medium holds until the first `setSize`.
   */
  protected readonly sizeStyles = signal(toCssVarMap(SOLVANCE_CHIP_SIZES.medium));

  setSize(size: SolvanceSize | `${SolvanceSize}` | undefined): void {
    this.sizeStyles.set(toCssVarMap(size && SOLVANCE_CHIP_SIZES[size]));
  }

  protected _focusChanged(focused: boolean): void {
    // A repeated focus or blur event ends here, so `stateChanges` fires for real changes only.
    if (focused === this.focused) return;
    this.focused = focused;
    this.stateChanges.next();
  }

  /**
   * Does not look at `isDisabled`: a disabled chip can still be dismissed.
   */
  protected onDismiss(): void {
    this.onDismissClick.emit(true);
  }
}
