import {
  afterNextRender,
  type AfterViewChecked,
  contentChildren,
  Directive,
  type ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  NgZone,
  type OnDestroy,
  Output,
  Renderer2,
  signal,
  viewChildren,
} from '@angular/core';
import type { Subscription } from 'rxjs';
import { resizesOf } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';
import { KvrStickyHelper } from '../sticky';
import { compareValues } from './compare-values';
import { KvrTableHeaderGroupComponent } from './header-group.component';
import type { KvrTableColumn, KvrTableEntry, KvrTableSelection, KvrTableSortEvent, KvrTableSortOptions } from './table.types';

/**
 * What the table and the tree table have in common: their looks, sorting, selecting, and a header that stays in view. Their
 * templates mark each drawn copy of the table with `#table`, the one with the rows first.
 */
@Directive()
export abstract class KvrTableBaseDirective<
  Entry extends KvrTableEntry = KvrTableEntry,
  Column extends KvrTableColumn = KvrTableColumn,
>
  implements AfterViewChecked, OnDestroy
{
  protected readonly injector = inject(Injector);
  protected readonly zone = inject(NgZone);
  private readonly columns = signal<KvrTableEntry<Column>[] | undefined>(undefined);
  protected readonly tables = viewChildren<ElementRef<HTMLTableElement>>('table');
  protected readonly headerGroups = contentChildren(KvrTableHeaderGroupComponent);
  private readonly sticky = new KvrStickyHelper(inject(Renderer2), {
    refFactory: () => this.tables()[0].nativeElement,
    stickyFactory: () => this.tables().at(-1)?.nativeElement,
    // Without rows, the body may hold a single cell that spans all columns and has no width to copy.
    tbodyFactory: () => (this.rowsData?.length ? this.tables()[0].nativeElement.tBodies[0] : undefined),
    syncWidth: true,
    display: 'table',
  });
  protected readonly resized = inject(KvrWindowResizeService).resizeObservable$;
  private following?: Subscription;

  /** The rows in the order shown. */
  rowsData?: Entry[];
  /** The index of the column by which the rows are sorted. */
  sortCol?: number;
  reverse = false;
  // The state after the last selection, which new rows don't change.
  allSelected = false;
  allDeselected = true;
  rowSelected = false;

  @Input() set headers(headers: Column[] | null | undefined) {
    this.columns.set(headers?.map((reference, index) => ({ reference, index, selected: false })));
  }

  @Input() sortable = false;
  @Input() sortOnLoadOptions?: KvrTableSortOptions;
  @Input() sortByInputOptions?: KvrTableSortOptions | null;
  @Input() rowSelectable = false;
  @Input() rowClickable = false;
  @Input() subHeaderClickable = false;
  @Input() footer = false;
  @Input() scrollHorizontal = false;
  @Input() stickyHeader = false;

  @Input() bordered = false;
  @Input() columnBordered = false;
  @Input() striped = false;
  @Input() rowHighlight = false;
  @Input() centered = false;
  @Input() responsive = false;
  @Input() dense = false;
  @Input() headerWrapText = true;
  @Input() headerWordBreak = false;
  /** Cuts a long name, and shows it in a tooltip. */
  @Input() headerTruncateText = false;
  @Input() rowWrapText = true;
  @Input() rowWordBreak = false;

  @Output() readonly onSort = new EventEmitter<KvrTableSortEvent>();
  /** Emits false after all rows were selected, and true after all were deselected. */
  @Output() readonly onSelectAll = new EventEmitter<boolean>();
  @Output() readonly onSelectRow = new EventEmitter<KvrTableSelection<Entry>>();
  @Output() readonly subHeaderRowClicked = new EventEmitter<void>();

  get columnsData(): KvrTableEntry<Column>[] | undefined {
    return this.columns();
  }

  /** The classes of the looks that are switched on. */
  protected get looks(): string {
    const looks = {
      sortable: this.sortable,
      bordered: this.bordered,
      'column-bordered': this.columnBordered,
      striped: this.striped,
      'row-highlight': this.rowHighlight || this.rowClickable,
      centered: this.centered,
      responsive: this.responsive,
      dense: this.dense,
    };
    return Object.entries(looks)
      .flatMap(([name, isOn]) => (isOn ? `kvr-u-table--${name}` : []))
      .join(' ');
  }

  /** The colours of the header groups, one for each column below them. */
  protected get backgrounds(): (string | undefined)[] {
    return this.headerGroups().flatMap(({ colspan, background }) => Array<string | undefined>(Number(colspan)).fill(background));
  }

  ngAfterViewChecked(): void {
    if (this.stickyHeader) this.sticky.applyTableHeadWidths();
  }

  ngOnDestroy(): void {
    this.following?.unsubscribe();
  }

  /** Another click on the sorted column reverses the order, unless `keep` is set. */
  sortColumn(index: number, event?: Event, keep = false): void {
    // A click into a text field or on a checkbox in the header must not sort the table.
    if ((event?.target as Element | undefined)?.closest('input, label')) return;
    this.sortBy(index, keep ? this.reverse : index === this.sortCol && !this.reverse);
  }

  /** Called after the checkbox for all rows has changed. */
  selectAll(): void {
    if (!this.rowSelectable) return;
    const isAll = this.allSelected;
    for (const entry of this.rowsData ?? []) if (canSelect(entry)) entry.selected = isAll;
    this.onSelectRow.emit(this.selectionOf(this.rowsData, null, true));
    this.onSelectAll.emit(!isAll);
    this.countSelected();
  }

  deselectAll(): void {
    for (const entry of this.rowsData ?? []) entry.selected = false;
    this.onSelectRow.emit(this.selectionOf(this.rowsData, null));
    this.countSelected();
  }

  subHeaderRowClick(event: Event): void {
    if (this.subHeaderClickable && !isSkipped(event)) this.subHeaderRowClicked.emit();
  }

  /** Puts the rows in their new order. */
  protected abstract sortRows(key: string): void;

  protected sortByOptions(options?: KvrTableSortOptions | null): void {
    const { direction, column = 0 } = options ?? {};
    this.sortBy(Number(column), direction === 'desc');
  }

  /** Orders rows by their values in a column, in the table's direction. */
  protected byColumn(key: string): (a: Entry, b: Entry) => number {
    const valueOf = ({ reference }: Entry) => (reference as Record<string, unknown>)[key];
    const turn = this.reverse ? -1 : 1;
    return (a, b) => turn * compareValues(valueOf(a), valueOf(b));
  }

  protected selectionOf<One extends KvrTableEntry>(
    data: One[] = [],
    changed: One['reference'] | null,
    allToggled = false,
  ): KvrTableSelection<One> {
    const indices = data.flatMap(({ selected }, index) => (selected ? index : []));
    return { changed, dataReference: indices.map(index => data[index].reference), data, indices, allToggled };
  }

  protected countSelected(): void {
    const rows = this.rowsData ?? [];
    this.allSelected = rows.every(({ selected }) => selected);
    this.allDeselected = !rows.some(({ selected }) => selected);
    this.rowSelected = this.allSelected || !this.allDeselected;
  }

  /** After a column was modified, the signal needs a new array to notice the change. */
  protected refreshColumns(): void {
    this.columns.update(columns => columns && [...columns]);
  }

  /** Turns a key press on a clickable row into a click. */
  protected press({ target, currentTarget }: Event): void {
    if (target === currentTarget) (currentTarget as HTMLElement).click();
  }

  /** Starts or stops following the page after `stickyHeader` has changed. */
  protected followStickyHeader(): void {
    this.following?.unsubscribe();
    if (!this.stickyHeader) return;
    const following = this.zone.runOutsideAngular(() => this.sticky.subscribe());
    this.following = following;
    // The header's columns are as wide as the body's, which still change while pictures and fonts load.
    const follow = () => {
      const [header] = this.tables()[0].nativeElement.getElementsByClassName('kvr-u-table__header-container');
      if (!following.closed) following.add(resizesOf(header, this.resized).subscribe(() => this.sticky.refreshPosition()));
    };
    afterNextRender(follow, { injector: this.injector });
  }

  private sortBy(index: number, reverse: boolean): void {
    const column = this.columns()?.[index]?.reference.column;
    if (column === undefined) return;
    this.reverse = reverse;
    this.onSort.emit({ column, reverse });
    this.sortCol = index;
    this.sortRows(column);
  }
}

function canSelect({ reference }: KvrTableEntry<{ selectable?: boolean }>): boolean {
  return reference.selectable !== false;
}

/** Whether a click is meant for something in the row, not for the row. */
export function isSkipped({ target }: Event): boolean {
  return !!(target as Element).closest('.kvr-c-table--skip-click, .kvr-c-tree-table--skip-click');
}
