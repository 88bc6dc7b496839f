import {
  booleanAttribute,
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

export interface KvrPaginationInfo extends PageWindow {
  totalCount: number;
  /** Page sizes to choose from. */
  limits?: number[];
}

/** While the member types, the pager jumps no further than this many pages: typing 57 must not load page 5 first. */
const nearby = 10;

/** A pager. Its owner sets which entries are shown, and loads the pages that `paginationInfoRequest` asks for. */
@Component({
  selector: 'ostrel-pagination',
  standalone: false,
  templateUrl: './pagination.component.html',
  styleUrl: './pagination.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrPaginationComponent implements OnChanges {
  private readonly changes = inject(ChangeDetectorRef);

  @Input() actionText = 'Showing';
  @Input() rangeText = 'to';
  @Input() totalText = 'of';
  @Input() itemText = 'entries';
  /** With more pages than this, a select replaces the links; beyond `switchToInputThreshold`, a number box does. */
  @Input() clipAt = 10;
  @Input() switchToInputThreshold = 100;
  @Input({ transform: booleanAttribute }) showNumbers = true;
  @Input({ transform: booleanAttribute }) showLimitOptions = false;
  @Input({ transform: booleanAttribute }) showItemInfo = true;
  @Input() theme?: string;

  @Output() readonly paginationInfoRequest = new EventEmitter<PageWindow>();

  private info?: KvrPaginationInfo | null;
  /** The last known page size. If the owner sets another one, the pager requests the page that fits it. */
  private knownLimit?: number;
  private lastJump?: number;

  /** Whoever loads the pages may also set it from code, which requests no page. */
  @Input()
  get paginationInfo(): KvrPaginationInfo | null | undefined {
    return this.info;
  }
  set paginationInfo(info: KvrPaginationInfo | null | undefined) {
    this.info = info;
    this.changes.markForCheck();
  }

  ngOnChanges({ paginationInfo }: SimpleChanges): void {
    if (!paginationInfo || !this.paginationInfo) return;
    const { limit } = this.paginationInfo;
    const resized = this.knownLimit !== undefined && this.knownLimit !== limit;
    this.knownLimit = limit;
    if (resized) this.changeLimit(limit);
  }

  get totalPages(): number {
    return this.paginationInfo ? Math.ceil(this.paginationInfo.totalCount / this.paginationInfo.limit) : 0;
  }

  get rightEdge(): number {
    return this.paginationInfo
      ? Math.min(this.paginationInfo.offset + this.paginationInfo.limit, this.paginationInfo.totalCount)
      : 0;
  }

  get currentPage(): number {
    const { offset, totalCount } = this.paginationInfo ?? { offset: 0, totalCount: 0 };
    // Multiplies first: a rounded quotient could fall just short of a whole page.
    return offset && totalCount ? Math.floor((offset * this.totalPages) / totalCount) + 1 : 1;
  }

  get clipActive(): boolean {
    return this.totalPages > this.clipAt;
  }

  protected get pages(): number[] {
    return Array.from({ length: this.totalPages }, (_, index) => index + 1);
  }

  changePager(pages: -1 | 0 | 1, limit = this.paginationInfo?.limit): void {
    const page = this.paginationInfo && limit && movePage(this.paginationInfo, pages, limit);
    if (page) this.request(page);
  }

  changeLimit(limit: number): void {
    this.changePager(0, limit);
  }

  /** `event` is set if the page comes from the number box. */
  jumpToPage(page: number | string, event?: Event): void {
    const wanted = Math.trunc(Number(page));
    // An emptied box asks for nothing yet.
    if (!this.paginationInfo || page === '' || Number.isNaN(wanted)) return;
    const target = Math.max(1, Math.min(wanted, this.totalPages));
    const isTyping = event?.type === 'input';
    if (isTyping && this.lastJump !== undefined && Math.abs(target - this.lastJump) > nearby) return;
    if (event) (event.target as HTMLInputElement).value = `${target}`;
    this.lastJump = target;
    const { limit } = this.paginationInfo;
    this.request({ limit, offset: limit * (target - 1) });
  }

  private request(page: PageWindow): void {
    this.paginationInfoRequest.emit(page);
    if (this.paginationInfo) this.paginationInfo = { ...this.paginationInfo, ...page };
    this.knownLimit = page.limit;
    // Renders the request at once: if the owner refuses it, only a changed binding resets the select.
    this.changes.detectChanges();
  }
}
