import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  contentChild,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  type OnInit,
  Output,
  type SimpleChanges,
  TemplateRef,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime } from 'rxjs';
import { resizesOf } from '~/ui/core';
import { KvrTableBaseDirective } from '../table';
import { leaveToPointer } from '../table/table-copies';
import { buildEntries, sortEntries, updateShown } from './tree-entries';
import {
  KvrTreeTableLeafDirective,
  KvrTreeTableNodeDirective,
  KvrTreeTableRowDirective,
  KvrTreeTableSubHeaderRowDirective,
} from './tree-table-parts.directive';
import type { KvrTreeTableColumn, KvrTreeTableEntry, KvrTreeTableRow, KvrTreeTableSort } from './tree-table.types';

/** A table of rows that open to show the rows below them. The lists of its owner stay as they are. */
@Component({
  selector: 'ostrel-tree-table',
  standalone: false,
  templateUrl: './tree-table.component.html',
  styleUrl: './tree-table.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTreeTableComponent
  extends KvrTableBaseDirective<KvrTreeTableEntry, KvrTreeTableColumn>
  implements OnChanges, OnInit
{
  private readonly changes = inject(ChangeDetectorRef);

  protected readonly row = contentChild(KvrTreeTableRowDirective, { read: TemplateRef });
  protected readonly node = contentChild(KvrTreeTableNodeDirective, { read: TemplateRef });
  protected readonly leaf = contentChild(KvrTreeTableLeafDirective, { read: TemplateRef });
  protected readonly subHeaderRow = contentChild(KvrTreeTableSubHeaderRowDirective, { read: TemplateRef });
  private readonly wrapper = viewChild<ElementRef<HTMLElement>>('wrapper');

  override rowsData: KvrTreeTableEntry[] = [];
  override bordered = true;
  override rowClickable = true;

  private given: readonly KvrTreeTableRow[] = [];
  private wantsStickyHeader = false;
  private pendingFit?: ReturnType<typeof setTimeout>;

  @Input() set rows(rows: readonly KvrTreeTableRow[] | null | undefined) {
    this.given = rows ?? [];
    this.rowsData = buildEntries(this.given, this.flatten);
  }

  /** Lists only the leaves. */
  @Input() flatten = false;
  @Input() customSort?: KvrTreeTableSort;
  @Input() expandIcon = 'keyboard_arrow_right';
  @Input() collapseIcon = 'keyboard_arrow_down';
  @Input() iconSize = 'lg';
  /** How many columns the first cell of a row spans. */
  @Input() labelColspan: number | string = 1;
  @Input() fixedTableLayout = false;

  /** A click anywhere in a row, except on what opens or closes it. */
  @Output() readonly rowClicked = new EventEmitter<KvrTreeTableEntry>();
  /** A row was opened or closed. */
  @Output() readonly rowClickedRequest = new EventEmitter<KvrTreeTableEntry>();

  constructor() {
    super();
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    this.zone.runOutsideAngular(() =>
      resizesOf(host, this.resized)
        .pipe(debounceTime(300), takeUntilDestroyed())
        .subscribe(() => this.fitStickyHeader()),
    );
  }

  ngOnChanges({ sortByInputOptions, stickyHeader, flatten }: SimpleChanges): void {
    if (sortByInputOptions) this.sortByOptions(this.sortByInputOptions);
    if (stickyHeader) {
      this.wantsStickyHeader = this.stickyHeader;
      this.followStickyHeader();
    }
    if (flatten) this.rowsData = buildEntries(this.given, this.flatten);
  }

  ngOnInit(): void {
    if (this.sortOnLoadOptions) this.sortByOptions(this.sortOnLoadOptions);
  }

  override ngAfterViewChecked(): void {
    super.ngAfterViewChecked();
    const copy = this.tables()[1]?.nativeElement;
    if (copy) leaveToPointer(copy);
    if (!this.wantsStickyHeader) return;
    clearTimeout(this.pendingFit);
    // Inside Angular's zone, each timer would trigger change detection, which would start the next timer.
    this.pendingFit = this.zone.runOutsideAngular(() => setTimeout(() => this.fitStickyHeader()));
  }

  override ngOnDestroy(): void {
    clearTimeout(this.pendingFit);
    super.ngOnDestroy();
  }

  /** Called after a row's checkbox has changed: the rows below it get the same state. */
  selectRow(entry: KvrTreeTableEntry): void {
    const rows = this.rowsData;
    for (let place = rows.indexOf(entry) + 1; rows[place]?.level > entry.level; place++) rows[place].selected = entry.selected;
    this.countSelected();
    this.onSelectRow.emit(this.selectionOf(rows, entry.reference));
  }

  trackRow(index: number): number {
    return index;
  }

  protected _expandNode(entry: KvrTreeTableEntry, event: Event): void {
    if (!this.rowClickable || entry.isLeaf) return;
    event.stopPropagation();
    entry.isExpanded = !entry.isExpanded;
    updateShown(this.rowsData);
    this.rowClickedRequest.emit(entry);
  }

  protected override sortRows(key: string): void {
    if (this.customSort) this.customSort(key, this.rowsData);
    else if (this.flatten) this.rowsData.sort(this.byColumn(key));
    else sortEntries(this.rowsData, this.byColumn(key));
  }

  protected headerClass({ highlighted, textAlign }: KvrTreeTableColumn, index: number, sorts: boolean): Record<string, unknown> {
    return {
      'kvr-u-table--column-header-highlight': highlighted,
      [`kvr-u-text-${textAlign}`]: textAlign,
      'kvr-c-tree-table__header--wrap-text': this.headerWrapText,
      'kvr-c-tree-table__header--word-break': this.headerWordBreak,
      'kvr-c-tree-table__header--truncate-text': this.headerTruncateText,
      'kvr-c-tree-table__header--sortable': sorts,
      'kvr-c-tree-table__header--active': sorts && !highlighted && index === this.sortCol,
      'kvr-c-tree-table__header--disabled': sorts && !highlighted && index !== this.sortCol,
    };
  }

  /** Switches the sticky header off while the table can scroll sideways, which the header can't follow. */
  private fitStickyHeader(): void {
    const wrapper = this.scrollHorizontal && this.wrapper()?.nativeElement;
    const fits = !wrapper || wrapper.scrollWidth <= wrapper.clientWidth;
    if (!this.wantsStickyHeader || fits === this.stickyHeader) return;
    this.zone.run(() => {
      this.stickyHeader = fits;
      this.followStickyHeader();
      this.changes.markForCheck();
    });
  }
}
