import { DataSource } from '@angular/cdk/table';
import { BehaviorSubject, Subscription } from 'rxjs';
import type { PageWindow } from '~/ui/core';
import type { KvrPaginationComponent } from '../pagination';
import type { KvrSortDirective } from '../sort';

/** Filters, sorts and pages a list for a data table, and leaves the list itself as it is. */
export class KvrTableDataSource<T> extends DataSource<T> {
  /** The rows of all pages that match the filter, unsorted. */
  filteredData: T[] = [];

  private readonly rendered = new BehaviorSubject<T[]>([]);
  private requests = Subscription.EMPTY;
  private _data: T[];
  private _filter = '';
  private _sort?: KvrSortDirective | null;
  private _paginator?: KvrPaginationComponent | null;

  constructor(data: T[] = []) {
    super();
    this._data = data;
    this.update();
  }

  get data(): T[] {
    return this._data;
  }

  set data(data: T[]) {
    this._data = data;
    this.update();
  }

  get filter(): string {
    return this._filter;
  }

  set filter(filter: string) {
    this._filter = filter;
    this.update();
  }

  get sort(): KvrSortDirective | null | undefined {
    return this._sort;
  }

  set sort(sort: KvrSortDirective | null | undefined) {
    this._sort = sort;
    this.follow();
  }

  get paginator(): KvrPaginationComponent | null | undefined {
    return this._paginator;
  }

  set paginator(paginator: KvrPaginationComponent | null | undefined) {
    this._paginator = paginator;
    this.follow();
  }

  /** The value that a row is sorted by. Texts that read as numbers become numbers, except blank ones, which would become 0. */
  sortingDataAccessor = (row: T, key: string): unknown => {
    const value: unknown = typeof row === 'object' ? row?.[key as keyof T] : row;
    const isBlank = typeof value === 'string' && !value.trim();
    return isBlank || Number.isNaN(Number(value)) ? value : Number(value);
  };

  filterPredicate = (row: T, filter: string): boolean =>
    Object.values(row as object)
      .join('')
      .toLowerCase()
      .includes(filter.trim().toLowerCase());

  connect(): BehaviorSubject<T[]> {
    return this.rendered;
  }

  /** Completes nothing, since another table may connect later. */
  disconnect(): void {}

  private follow(): void {
    this.requests.unsubscribe();
    this.requests = new Subscription();
    this.requests.add(this.sort?.sortChange.subscribe(() => this.update()));
    this.requests.add(this.paginator?.paginationInfoRequest.subscribe(page => this.update(page)));
    this.update();
  }

  /** `page` comes with the pager's request: its `paginationInfo` still holds the page before. */
  private update(page: PageWindow | null | undefined = this.paginator?.paginationInfo): void {
    this.filteredData = this.filter ? this.data.filter(row => this.filterPredicate(row, this.filter)) : this.data;
    const sorted = this.order(this.filteredData);
    this.rendered.next(page ? sorted.slice(page.offset, page.offset + page.limit) : sorted);
    if (this.paginator) queueMicrotask(() => this.correctPager());
  }

  private order(rows: T[]): T[] {
    const { currentlyActive: key, direction } = this.sort ?? {};
    if (!key || !direction) return rows;
    const sign = direction === 'asc' ? 1 : -1;
    return rows
      .map(row => ({ row, value: this.sortingDataAccessor(row, key) }))
      .sort((a, b) => sign * compare(a.value, b.value))
      .map(({ row }) => row);
  }

  /** Tells the pager how many rows there are, and leads it back from a page that no longer exists. */
  private correctPager(): void {
    const { paginator } = this;
    const info = paginator?.paginationInfo;
    if (!info) return;
    const totalCount = this.filteredData.length;
    const lastPage = Math.max(0, info.limit * (Math.ceil(totalCount / info.limit) - 1));
    const offset = Math.min(info.offset, lastPage);
    const moves = offset !== info.offset;
    if (totalCount === info.totalCount && !moves) return;
    // Changes the record itself if it can: its owner may build the next one on it. Records of a store can't be changed.
    paginator.paginationInfo = Object.assign(Object.isFrozen(info) ? { ...info } : info, { totalCount, offset });
    if (moves) this.update();
  }
}

/**
 * Sorts numbers first, then words, then missing values. Comparing values of different kinds with `<` is always false, which would
 * leave the rows unsorted.
 */
function compare(a: unknown, b: unknown): number {
  const kind = (value: unknown): number => {
    if (typeof value === 'string' && value.trim()) return 1;
    return Number.isNaN(Number(value)) ? 2 : 0;
  };
  const [x, y] = [a, b] as [number, number];
  return kind(a) - kind(b) || (x < y ? -1 : x > y ? 1 : 0);
}
