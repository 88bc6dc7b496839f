import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  contentChildren,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
} from '@angular/core';
import { SolvanceSortDirection } from '../styling';
import type { SolvanceSortOption } from './sort.pipe';
import { SolvanceTableRowComponent } from './table-row.component';
import { SolvanceTableComponent } from './table.component';

/** Keeps by which column the table is sorted; its owner sorts the entries. */
@Component({
  selector: 'thead[solvance-table-header]',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'solvance-table__header',
    '[class.solvance-table__header--background]': 'headerBackground === true',
  },
})
export class SolvanceTableHeaderComponent implements AfterViewInit {
  private readonly table = inject(SolvanceTableComponent, { host: true });
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly rows = contentChildren(SolvanceTableRowComponent);

  @Input() headerBackground = false;
  @Output() readonly sortOptionsDidChange = new EventEmitter<SolvanceSortOption>();

  sortOption: SolvanceSortOption = { direction: SolvanceSortDirection.initial, field: null };

  ngAfterViewInit(): void {
    this._appendRowTemplate();
  }

  onSortOptionsDidChange(option: SolvanceSortOption): void {
    this.sortOption = option;
    this.sortOptionsDidChange.emit(option);
  }

  /** The `top` of a row's cells while the table scrolls: sticky rows stack up under each other. */
  stickyTop(row: SolvanceTableRowComponent | null): string | null {
    const above = this.rows()
      .filter(({ sticky }) => sticky)
      .findIndex(sticky => sticky === row);
    return above < 0 ? null : `calc(${above} * var(--${this.table.alternativeFont === true ? 'medium-4' : 'medium-3'}))`;
  }

  /** Cells that stand in the header itself get a row around them. */
  private _appendRowTemplate(): void {
    const first = this.element.firstElementChild;
    if (!first || first.localName === 'tr') return;
    const row = document.createElement('tr');
    row.className = 'solvance-table__header__row';
    row.append(...this.element.childNodes);
    this.element.append(row);
  }
}
