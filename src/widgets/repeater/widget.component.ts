import { ChangeDetectionStrategy, Component, type OnInit } from '@angular/core';
import { DataSource, distinctUntilDeepChanged, WidgetBaseComponent, type CombinedData } from 'trdx-ostrelos-ui-widget-core';
import { BehaviorSubject, distinctUntilChanged, EMPTY, map, switchMap, type Observable } from 'rxjs';
import { contentOf, watchPage, type PageContent } from '../shared/nested-page';
import { getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

export type RepeaterConfig = BoxStyleConfig & {
  /** A JSONata text for the list, evaluated on the page around the block. */
  dataSource?: string | null;
  childDisplay?: string;
  content?: PageContent;
};

/** Draws a nested page once for each element of a list, over that element. */
@Component({
  template: `<div class="repeater-widget" [style]="styles">
    @for (element of data$ | async; track element) {
      <div [style]="childStyles"><quarl-renderer [data]="element" [slotConfig]="content$ | async" /></div>
    }
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RepeaterWidgetComponent extends WidgetBaseComponent<RepeaterConfig> implements OnInit {
  override readonly __databound = true;

  readonly data$ = new BehaviorSubject<unknown[]>([]);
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
      // The elements belong to their copies of the page, and not to the page around them.
      map(model => model && (JSON.parse(JSON.stringify(model)) as CombinedData)),
      distinctUntilDeepChanged(),
      map(model => (model ? this._getData(model, text) : [])),
    );
  }
}
