import { ChangeDetectionStrategy, Component, EventEmitter, Input, type OnInit, Output, ViewEncapsulation } from '@angular/core';

export interface FilterItem<T = unknown> {
  label: string;
  value: T;
}

/** A bar of chips, one of which is chosen. */
@Component({
  selector: 'app-filter',
  standalone: false,
  template: `
    <div
      class="tc-c-filter-container"
      [class.tc-c-filter-container--horizontal]="isHorizontal"
      [class.tc-c-filter-container--with-border]="border"
    >
      @for (item of selection; track $index) {
        <button
          type="button"
          class="tc-c-filter-item"
          [class.tc-c-filter-item--active]="isSelected(item.value)"
          [attr.aria-pressed]="isSelected(item.value)"
          (mousedown)="select(item.value)"
          (click)="select(item.value)"
        >
          {{ item.label }}
        </button>
      }
    </div>
  `,
  styleUrl: './filter.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FilterComponent<T> implements OnInit {
  @Input() isHorizontal?: boolean;
  @Input() selection: FilterItem<T>[] = [];
  @Input() initial?: T;
  @Input() border = false;

  /** Emits the initial value, too, so that a screen loads its first list by the same handler. */
  @Output() readonly filterChange = new EventEmitter<T>();

  selected: T | '' = '';

  ngOnInit(): void {
    if (this.initial) this.select(this.initial);
  }

  select(value: T): void {
    if (this.isSelected(value)) return;
    this.selected = value;
    this.filterChange.emit(value);
  }

  isSelected(value: T): boolean {
    return this.selected === value;
  }
}
