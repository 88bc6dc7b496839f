import {
  afterNextRender,
  ChangeDetectionStrategy,
  Component,
  contentChild,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  Output,
  type SimpleChanges,
  TemplateRef,
  viewChild,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime } from 'rxjs';
import { resizesOf } from '~/ui/core';
import type { KvrSelectChoice, KvrSelectPage } from '../select';
import { KvrTableBaseDirective, isSkipped } from './table-base.directive';
import { leaveToPointer, markFixedCells, markHovered } from './table-copies';
import { KvrTableBodyPreloaderDirective, KvrTableRowDirective, KvrTableSubHeaderRowDirective } from './table-parts.directive';
import type {
  KvrTableColumn,
  KvrTableEntry,
  KvrTableFilterPage,
  KvrTableFilterQuery,
  KvrTableFilters,
  KvrTableSelection,
} from './table.types';

/** What the table itself reads of a row. All else is up to the owner's template. */
interface Row {
  /** Only `false` removes the row's checkbox. */
  selectable?: boolean;
  highlighted?: boolean;
}

type Copy = 'original' | 'sticky' | 'fixed';

/**
 * A table whose owner draws the cells of a row. It sorts and selects rows, and can filter, select and rename columns; the lists
 * of its owner stay in their order.
 */
@Component({
  selector: 'ostrel-table',
  standalone: false,
  templateUrl: './table.component.html',
  styleUrl: './table.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTableComponent extends KvrTableBaseDirective<KvrTableEntry<Row>> implements OnChanges {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly row = contentChild(KvrTableRowDirective, { read: TemplateRef });
  protected readonly subHeaderRow = contentChild(KvrTableSubHeaderRowDirective, { read: TemplateRef });
  protected readonly bodyPreloader = contentChild(KvrTableBodyPreloaderDirective, { read: TemplateRef });
  /** Also rendered in the cells, by `ostrel-table-td`. */
  @ViewChild('headerIcon', { static: true }) readonly headerIcon!: TemplateRef<unknown>;

  /** `icon` is the one that was pressed, which may stand in another copy. */
  protected openFilter?: { index: number; copy?: Copy; icon: HTMLElement };
  private readonly container = viewChild<ElementRef<HTMLElement>>('container');
  private readonly drawing = this.zone.runOutsideAngular(() => new MutationObserver(() => this.prepareCopies()));

  @Input() set rows(rows: readonly object[] | null | undefined) {
    this.rowsData = rows?.map((reference, index) => ({ reference, index, selected: false }));
  }

  /** The owner sorts the rows. */
  @Input() customSort = false;
  @Input() columnSelectable = false;
  @Input() editableTableHeader = false;
  @Input() theme?: string;

  @Input() columnFilter = false;
  /** The options of the open filter. */
  @Input() filterOptions?: KvrSelectChoice[];
  /** The table modifies this object with each choice. */
  @Input() currentSelectedOptions: KvrTableFilters = {};
  @Input() filterPlaceholder = 'Filter by...';
  /** The options come page by page. */
  @Input() filterViewMoreOptions = false;
  @Input() filterOptionsLoading = false;
  @Input() ostrelSelectPaginationInfo?: KvrSelectPage;

  @Input() scrollVertical = false;
  /** How many columns stay in view while the others scroll sideways. */
  @Input() fixedColumns = 0;
  /** In pixels. */
  @Input() tableMaxHeight?: number;

  /** Neither this input nor the next has an effect; existing callers still set them. */
  @Input() customClass = '';
  @Input('headerGroups') givenHeaderGroups?: unknown;

  @Output() readonly onSelectColumn = new EventEmitter<KvrTableSelection<KvrTableEntry<KvrTableColumn>>>();
  @Output() readonly onTableHeaderEdit = new EventEmitter<{ name: string; index: number }>();
  /** The index of the row among those shown. */
  @Output() readonly rowClicked = new EventEmitter<number>();
  @Output() readonly filterQueryChange = new EventEmitter<KvrTableFilterQuery>();
  @Output() readonly filterSelectOption = new EventEmitter<KvrTableFilters>();
  @Output() readonly ostrelSelectPaginationInfoRequest = new EventEmitter<KvrTableFilterPage>();
  @Output() readonly scrollEvent = new EventEmitter<Event>();
  /** In pixels. */
  @Output() readonly overflowContainerScrolledLeft = new EventEmitter<number>();

  constructor() {
    super();
    this.zone.runOutsideAngular(() => {
      // Scroll events don't bubble, but can be captured.
      this.host.addEventListener('scroll', event => this.scrolled(event), { capture: true, passive: true });
      for (const type of ['mouseover', 'mouseleave']) this.host.addEventListener(type, event => this.hovered(event));
      resizesOf(this.host, this.resized)
        .pipe(debounceTime(100), takeUntilDestroyed())
        .subscribe(() => this.updateFixedColumnShadow());
    });
  }

  private get hasFixedColumns(): boolean {
    return !!this.fixedColumns && this.scrollHorizontal;
  }

  protected get copies(): (Copy | undefined)[] {
    if (this.stickyHeader) {
      if (this.hasFixedColumns)
        console.warn('WARN: Currently no support for sticky header with fixed columns & horizontal scroll');
      return ['original', 'sticky'];
    }
    return this.hasFixedColumns ? ['original', 'fixed'] : [undefined];
  }

  ngOnChanges({ headers, sortByInputOptions, stickyHeader, fixedColumns, scrollHorizontal }: SimpleChanges): void {
    if (stickyHeader || fixedColumns || scrollHorizontal) this.watchCopies();
    if (sortByInputOptions && !headers?.firstChange) this.sortByOptions(this.sortByInputOptions);
    if (stickyHeader) this.followStickyHeader();
    const options = this.sortByInputOptions ?? this.sortOnLoadOptions;
    if (headers && options) this.sortByOptions(options);
  }

  override ngOnDestroy(): void {
    this.drawing.disconnect();
    super.ngOnDestroy();
  }

  /** The shadow at the edge of the fixed columns is deeper while others have scrolled below them. */
  updateFixedColumnShadow(): void {
    const copy = this.tables()[1]?.nativeElement;
    const last = copy?.querySelector('.kvr-u-table--fixed-cell-last');
    if (!this.hasFixedColumns || !last) return;
    const width = last.getBoundingClientRect().right - copy.getBoundingClientRect().left;
    const depth = this.container()!.nativeElement.scrollLeft > 0 ? 13 : 0;
    copy.style.boxShadow = `inset ${width + depth}px 0 6px -12px #0000001a`;
  }

  selectRow(entry: KvrTableEntry): void {
    this.countSelected();
    this.onSelectRow.emit(this.selectionOf(this.rowsData, entry.reference));
  }

  selectColumn(entry: KvrTableEntry<KvrTableColumn>): void {
    this.allSelected = false;
    this.onSelectColumn.emit(this.selectionOf(this.columnsData, entry.reference));
  }

  onTableHeaderChange({ reference: { name }, index }: KvrTableEntry<KvrTableColumn>): void {
    this.refreshColumns();
    this.onTableHeaderEdit.emit({ name, index });
  }

  rowClick(index: number, event: Event): void {
    if (!isSkipped(event)) this.rowClicked.emit(index);
  }

  trackRow(index: number, _entry: KvrTableEntry): number {
    return index;
  }

  protected override sortRows(key: string): void {
    if (this.openFilter?.index !== this.sortCol) this.openFilter = undefined;
    if (!this.customSort) this.rowsData?.sort(this.byColumn(key));
  }

  protected headerClass(
    { highlighted, textAlign, selectable, icon, filter }: KvrTableColumn,
    index: number,
  ): Record<string, unknown> {
    const hasBox = this.columnSelectable && selectable;
    const classes = {
      'kvr-u-table--column-header-highlight': highlighted,
      'kvr-c-table--column--select': this.columnSelectable,
      [`kvr-u-text-${textAlign}`]: textAlign,
      'kvr-c-table__header--wrap-text': this.headerWrapText,
      'kvr-c-table__header--truncate-text': this.headerTruncateText,
    };
    const ofSortable = {
      'kvr-c-table__header--active': !highlighted && index === this.sortCol,
      'kvr-c-table__header--disabled': !highlighted && index !== this.sortCol,
      'kvr-c-table__header--word-break': this.headerWordBreak,
      'kvr-c-table__header--width-adjustment--single': hasBox || icon,
      'kvr-c-table__header--width-adjustment--double': hasBox && icon,
      'kvr-c-table__column-filter--container': this.columnFilter && filter,
    };
    return { ...classes, ...(this.sortable && ofSortable) };
  }

  protected toggleFilter(index: number, copy: Copy | undefined, event: Event): void {
    // The click must neither sort the column nor count as a click outside the open filter, which would close and open again.
    event.stopPropagation();
    const field = this.columnsData![index].reference.column;
    if (this.filterViewMoreOptions) {
      const page = this.ostrelSelectPaginationInfo ?? { limit: 11 };
      this.ostrelSelectPaginationInfoRequest.emit({ ...page, query: '', offset: 0, field });
    } else {
      this.filterQueryChange.emit({ query: '', column: field });
    }
    const isFixed = this.hasFixedColumns && !this.stickyHeader && index < this.fixedColumns - Number(this.rowSelectable);
    const icon = event.currentTarget as HTMLElement;
    this.openFilter = this.openFilter?.index === index ? undefined : { index, copy: isFixed ? 'fixed' : copy, icon };
  }

  protected leaveFilter(event: Event): void {
    // Escape closes only the filter, not the dialog around the table.
    event.stopPropagation();
    this.openFilter?.icon.focus();
    this.openFilter = undefined;
  }

  protected filterBy(column: string, choices: KvrSelectChoice[]): void {
    if (choices.length) this.currentSelectedOptions[column] = choices;
    else delete this.currentSelectedOptions[column];
    this.filterSelectOption.emit(this.currentSelectedOptions);
  }

  private watchCopies(): void {
    this.drawing.disconnect();
    if (!this.stickyHeader && !this.hasFixedColumns) return;
    this.drawing.observe(this.host, { childList: true, subtree: true });
    afterNextRender(() => this.prepareCopies(), { injector: this.injector });
  }

  private prepareCopies(): void {
    for (const { nativeElement: copy } of this.tables().slice(1)) {
      if (!this.stickyHeader) markFixedCells(copy, this.fixedColumns);
      leaveToPointer(copy);
    }
    if (this.container()?.nativeElement.scrollLeft) this.shiftHeader();
    this.updateFixedColumnShadow();
  }

  private hovered(event: Event): void {
    if (!this.hasFixedColumns) return;
    markHovered(
      this.tables().map(({ nativeElement }) => nativeElement),
      event,
    );
  }

  /** Shifts the sticky header along, since its fixed position keeps it from scrolling sideways with the table. */
  private shiftHeader(): void {
    if (!this.stickyHeader || !this.scrollHorizontal) return;
    const marginLeft = `${-this.container()!.nativeElement.scrollLeft}px`;
    Object.assign(this.tables()[1].nativeElement.tHead!.style, { display: 'block', marginLeft });
  }

  private scrolled(event: Event): void {
    const container = this.container()?.nativeElement;
    if (!container || event.target !== container) return;
    const { scrollLeft } = container;
    this.shiftHeader();
    this.updateFixedColumnShadow();
    // Scrolling triggers change detection only if somebody listens.
    if (!this.scrollEvent.observed && !this.overflowContainerScrolledLeft.observed) return;
    this.zone.run(() => {
      this.scrollEvent.emit(event);
      if (this.scrollHorizontal || this.fixedColumns) this.overflowContainerScrolledLeft.emit(scrollLeft);
    });
  }
}
