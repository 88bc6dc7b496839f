import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  inject,
  Input,
  type OnDestroy,
  type OnInit,
  ViewEncapsulation,
} from '@angular/core';
import { KvrColumnDef } from './column-def';
import { type KvrSortable, KvrSortDirective } from './sort.directive';

/** The heading of a column by which its table can be sorted. */
@Component({
  selector: '[ostrel-sort-header]',
  exportAs: 'ostrel-sort-header',
  standalone: false,
  template: `
    <div class="kvr-sort-header">
      <button type="button" class="kvr-sort-header__button"><ng-content /></button>
      @if (_isSorted()) {
        <div>
          @if (sorting.direction === 'asc') {
            <ostrel-icon icon="arrow_drop_down" size="lg" theme="accent2" alt="Asc" />
          } @else {
            <ostrel-icon icon="arrow_drop_up" size="lg" theme="accent2" alt="Desc" />
          }
        </div>
      }
    </div>
  `,
  styleUrl: './sort-header.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(click)': 'onClick()' },
})
export class KvrSortHeaderComponent implements KvrSortable, OnInit, OnDestroy {
  protected readonly sorting = inject(KvrSortDirective);
  private readonly column = inject(KvrColumnDef, { optional: true });
  private readonly changes = inject(ChangeDetectorRef);
  private readonly sorted = this.sorting.sortChange.subscribe(() => this.changes.markForCheck());

  /** The name of the header's column unless set. */
  @Input() sortId?: string;
  @Input() start?: 'asc' | 'desc';

  ngOnInit(): void {
    this.sortId ||= this.column?.name;
    this.sorting.register(this);
  }

  ngOnDestroy(): void {
    this.sorting.deregister(this);
    this.sorted.unsubscribe();
  }

  onClick(): void {
    this.sorting.sort(this);
  }

  _isSorted(): boolean {
    return this.sorting.currentlyActive === this.sortId && !!this.sorting.direction;
  }
}
