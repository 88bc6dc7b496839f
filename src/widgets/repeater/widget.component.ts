import { ChangeDetectionStrategy, Component, type OnInit } from '@angular/core';
import {
  awaitRest,
  DataSource,
  distinctUntilDeepChanged,
  WidgetBaseComponent,
  type CombinedData,
} from 'trdx-ostrelos-ui-widget-core';
import { BehaviorSubject, distinctUntilChanged, EMPTY, map, scan, switchMap, type Observable } from 'rxjs';
import { contentOf, watchPage, type PageContent } from '../shared/nested-page';
import { getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

export type RepeaterConfig = BoxStyleConfig & {
  /** A JSONata expression for the list, evaluated over the data of the page around the block. */
  dataSource?: string | null;
  childDisplay?: string;
  content?: PageContent;
};

interface Row {
  key: string;
  element: unknown;
  isAwaited?: boolean;
}

/** Draws a nested page once for each element of a list, over that element. */
@Component({
  template: `<div class="repeater-widget" [style]="styles">
    @for (row of rows$ | async; track row.key) {
      <div [style]="row.isAwaited ? { display: 'none' } : childStyles">
        <quarl-renderer [data]="row.element" [slotConfig]="content$ | async" />
      </div>
    }
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RepeaterWidgetComponent extends WidgetBaseComponent<RepeaterConfig> implements OnInit {
  override readonly __databound = true;

  readonly data$ = new BehaviorSubject<unknown[]>([]);
  protected readonly rows$ = this.data$.pipe(
    scan(
      (rows, list) => (!list.length && this._dataManagerService?.isAwaitingData ? rows.flatMap(emptied) : rowsOf(list)),
      [] as Row[],
    ),
  );
  readonly content$ = contentOf(this.config$);

  get styles(): StyleMap {
    return getBoxStyles(this.config);
  }

  get childStyles(): StyleMap {
    return { display: this.config.childDisplay };
  }

  override ngOnInit(): void {
    super.ngOnInit();
    const list$ = this.config$.pipe(
      map(({ dataSource }) => (dataSource ?? '').trim()),
      distinctUntilChanged(),
      switchMap(text => this.watchList(text)),
      distinctUntilDeepChanged(),
    );
    this.subscriptions.add(list$.subscribe(list => this.data$.next(list)));
  }

  _getData(model: CombinedData, text: string): unknown[] {
    let data: unknown;
    try {
      data = this._dataManagerService?.getDataRaw(text, DataSource.CombinedModel, model);
    } catch (error) {
      console.error('Failed evaluating repeater data', error);
      return [];
    }
    if (Array.isArray(data)) return data;
    if (typeof data === 'object' && data !== null) return [data];
    console.error(`Invalid repeater data, for query "${text}"`, data);
    return [];
  }

  private watchList(text: string): Observable<unknown[]> {
    if (!this._dataManagerService) return EMPTY;
    return watchPage(this._dataManagerService, [text]).pipe(
      // Copied, since the nested pages change their elements, which must not change the page around them.
      map(model => model && (JSON.parse(JSON.stringify(model)) as CombinedData)),
      distinctUntilDeepChanged(),
      map(model => (model ? this._getData(model, text) : [])),
    );
  }
}

/** Hides a row while the list is loaded anew, and keeps what was typed into it. */
function emptied({ key, element }: Row): Row[] {
  return typeof element === 'object' ? [{ key, element: awaitRest({}), isAwaited: true }] : [];
}

/** Gives each element a key by which its nested page is kept: the id of its record, or else its whole content. Equal keys are numbered. */
function rowsOf(list: unknown[]): Row[] {
  const counts = new Map<string, number>();
  return list.map(element => {
    // All doses of a medication have its `_id`, and an `eventId` of their own.
    const { eventId, _id, id } = (element ?? {}) as Record<string, unknown>;
    const name = JSON.stringify(eventId ?? _id ?? id ?? element);
    const count = counts.get(name) ?? 0;
    counts.set(name, count + 1);
    return { key: `${count} ${name}`, element };
  });
}
