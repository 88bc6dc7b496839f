import { type AfterViewInit, Directive, EventEmitter, Input, type OnDestroy, Output } from '@angular/core';

export type KvrSortDirection = 'asc' | 'desc' | '';

export interface KvrSortable {
  /** Names the column. */
  sortId?: string;
  start?: 'asc' | 'desc';
}

export interface KvrSortChange {
  active?: string;
  direction: KvrSortDirection;
}

/** Knows by which column a table is sorted, and how. */
@Directive({ selector: '[ostrel-sort]', exportAs: 'ostrel-sort', standalone: false })
export class KvrSortDirective implements AfterViewInit, OnDestroy {
  /** Sorts by itself when the table first shows. */
  @Input() sortOnLoad = true;
  @Input('kvrDefaultSortDirection') start: 'asc' | 'desc' = 'asc';
  @Input('kvrSortDirection') direction: KvrSortDirection = '';
  @Input('kvrDefaultActive') currentlyActive?: string;

  @Output('kvrSortChange') readonly sortChange = new EventEmitter<KvrSortChange>();

  /** The sortable headers by their ids, in the order of the columns. */
  private readonly sortables = new Map<string | undefined, KvrSortable>();
  private firstSort?: ReturnType<typeof setTimeout>;

  ngAfterViewInit(): void {
    if (!this.sortOnLoad) return;
    this.firstSort = setTimeout(() => {
      const [first] = this.sortables.values();
      const sortable = (this.currentlyActive && this.sortables.get(this.currentlyActive)) || first;
      if (sortable) this.sort(sortable);
    }, 100);
  }

  ngOnDestroy(): void {
    clearTimeout(this.firstSort);
  }

  register(sortable: KvrSortable): void {
    this.sortables.set(sortable.sortId, sortable);
  }

  deregister(sortable: KvrSortable): void {
    this.sortables.delete(sortable.sortId);
  }

  /** Sorts by a column, or by the same one in its next direction. */
  sort(sortable: KvrSortable): void {
    if (sortable.sortId === this.currentlyActive) {
      this.direction = this.getNextSortDirection(sortable);
    } else {
      this.currentlyActive = sortable.sortId;
      this.direction = sortable.start || this.start;
    }
    this.sortChange.emit({ active: this.currentlyActive, direction: this.direction });
  }

  getNextSortDirection(sortable?: KvrSortable): KvrSortDirection {
    if (!sortable) return '';
    const cycle: KvrSortDirection[] = (sortable.start || this.start) === 'desc' ? ['desc', 'asc', ''] : ['asc', 'desc', ''];
    return cycle[(cycle.indexOf(this.direction) + 1) % cycle.length];
  }
}
