import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  type OnChanges,
  Output,
  type SimpleChanges,
  ViewEncapsulation,
} from '@angular/core';
import { movePage, type PageWindow } from '~/ui/core';

export interface SolvancePaginationInfo extends PageWindow {
  totalCount: number;
}

/** A pager: its owner writes which entries are shown, and loads the pages that it asks for. */
@Component({
  selector: 'solvance-pagination',
  standalone: false,
  templateUrl: './pagination.component.html',
  styleUrl: './pagination.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-pagination' },
})
export class SolvancePaginationComponent implements OnChanges {
  private readonly changes = inject(ChangeDetectorRef);

  @Input() color = 'on-background';
  @Input() paginationInfo: SolvancePaginationInfo | null = null;
  @Output() readonly paginationInfoRequest = new EventEmitter<PageWindow>();

  // For the text in which the owner says which entries are shown.
  startIndex = 0;
  endIndex = 0;
  indexTotal = 0;

  /** The last known record. If the owner sets another page size or total, the pager requests the page that fits it. */
  private known: SolvancePaginationInfo | null = null;

  ngOnChanges({ paginationInfo }: SimpleChanges): void {
    const info = this.paginationInfo;
    if (!paginationInfo || !info) return;
    const resized = info.limit !== this.known?.limit || info.totalCount !== this.known.totalCount;
    this.updateIndex();
    if (resized && !paginationInfo.firstChange) this.changeLimit(info.limit);
  }

  changeLimit(limit: number): void {
    this.changePager(0, limit);
  }

  changePager(pages: -1 | 0 | 1, limit = this.paginationInfo?.limit ?? 0): void {
    const page = this.paginationInfo && movePage(this.paginationInfo, pages, limit);
    if (page) this.emitPaginationChange(page);
  }

  private emitPaginationChange(page: PageWindow): void {
    this.paginationInfoRequest.emit(page);
    if (this.paginationInfo) this.paginationInfo = { ...this.paginationInfo, ...page };
    this.updateIndex();
    this.changes.markForCheck();
  }

  private updateIndex(): void {
    if (!this.paginationInfo) return;
    this.known = this.paginationInfo;
    const { limit, offset, totalCount } = this.paginationInfo;
    this.startIndex = offset + 1;
    this.endIndex = limit + offset;
    this.indexTotal = totalCount;
  }
}
