import {
  type AfterContentChecked,
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  EventEmitter,
  Input,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';

/** Two items with one label count as the same chip. */
export interface KvrChipItem {
  label: string;
  chipTheme?: string;
  chipSize?: string;
  /** The chip can't be dismissed by itself, only with all others. */
  dismissDisabled?: boolean;
  badgeContent?: string;
  badgeTheme?: string;
}

/** Edits a list of chips, which the user types or picks from a list. */
@Component({
  selector: 'ostrel-chip-manager',
  standalone: false,
  templateUrl: './chip-manager.component.html',
  styleUrl: './chip-manager.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrChipManagerComponent implements AfterContentChecked {
  /** The user types the chips; otherwise `data` offers them. */
  @Input() isUserInput = true;
  @Input() data: KvrChipItem[] = [];
  @Input() chips: KvrChipItem[] = [];
  @Input() chipLabels: string[] = [];
  @Input() userInputChips: string[] = [];
  @Input() placeholder = 'Add a new chip';
  @Input() caption = 'Add a Chip';
  @Input() selectAll = '--Select All--';
  @Input() deselectAll = '--Deselect All--';
  @Input() selectAllOption = false;
  @Input() deselectAllOption = false;
  @Input() buttonClass = 'kvr-c-button kvr-t-button--primary-alt';
  /** The width of the select in grid columns, of which a row has twelve. */
  @Input() selectColSize = '2';

  /** The typed texts or the chosen items. Adding or removing a single one modifies the array and emits it again. */
  @Output() readonly onChange = new EventEmitter<string[] | KvrChipItem[]>();
  @Output() readonly onChipRemoved = new EventEmitter<number>();

  @ViewChild('selectElement') private readonly selectElement?: ElementRef<HTMLSelectElement>;

  /** What the user has typed. */
  userInputChip = '';
  /** What the user picked: the position of an item, or the text of another option. */
  newChip = '';

  ngAfterContentChecked(): void {
    this.chipLabels = this.chips.map(({ label }) => label);
    this.newChip = this.caption;
  }

  addCustomChip(): void {
    const text = this.userInputChip;
    this.userInputChip = '';
    if (!text.trim() || this.userInputChips.includes(text)) return;
    this.userInputChips.push(text);
    this.onChange.emit(this.userInputChips);
  }

  deleteUserInputChip(index: number): void {
    this.userInputChips.splice(index, 1);
    this.onChange.emit(this.userInputChips);
  }

  chipHandler(): void {
    if (this.newChip === this.selectAll) this.selectAllChip();
    else if (this.newChip === this.deselectAll) this.deselectAllChip();
    else this.addChip();
    // Selects the caption again.
    if (this.selectElement) this.selectElement.nativeElement.selectedIndex = 0;
  }

  addChip(): void {
    const item = this.data[Number(this.newChip)];
    if (!item || this.chipLabels.includes(item.label)) return;
    this.chips.push(item);
    this.chipLabels.push(item.label);
    this.onChange.emit(this.chips);
  }

  selectAllChip(): void {
    this.choose([...this.data]);
  }

  deselectAllChip(): void {
    this.choose([]);
  }

  deleteChip(index: number): void {
    if (this.chips[index].dismissDisabled) return;
    this.chips.splice(index, 1);
    this.chipLabels.splice(index, 1);
    this.onChange.emit(this.chips);
    this.onChipRemoved.emit(index);
  }

  private choose(chips: KvrChipItem[]): void {
    this.chips = chips;
    this.chipLabels = chips.map(({ label }) => label);
    this.onChange.emit(chips);
  }
}
