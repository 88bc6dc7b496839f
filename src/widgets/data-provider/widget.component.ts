import { HttpClient } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ElementRef, ErrorHandler, inject, type OnInit } from '@angular/core';
import {
  DataSource,
  distinctUntilDeepChanged,
  outdated$,
  WidgetBaseComponent,
  type CombinedData,
} from 'trdx-ostrelos-ui-widget-core';
import { BehaviorSubject, catchError, EMPTY, filter, map, merge, skipUntil, startWith, switchMap, type Observable } from 'rxjs';
import { contentOf, watchPage, type PageContent } from '../shared/nested-page';
import { getPlatformApiContext, platformHeaders, platformUrl } from '../shared/platform';
import { screenEvent } from '../shared/screen';

export interface QueryMapping {
  queryParam?: string;
  /** A JSONata text for the value, evaluated on the page around the block. */
  binding: string;
}

export interface DataProviderConfig {
  /** The parts of a path of the back end's proxy, separated by ":". */
  apiProxy?: string;
  queryMappings?: QueryMapping[];
  content?: PageContent;
}

/** Draws a nested page over a record of the back end, and asks for it again whenever the values it depends on change. */
@Component({
  template: `<div class="data-provider-widget">
    <quarl-renderer [data]="apiData$ | async" [slotConfig]="content$ | async" />
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataProviderWidgetComponent extends WidgetBaseComponent<DataProviderConfig> implements OnInit {
  override readonly __databound = true;

  private readonly http = inject(HttpClient);
  private readonly errors = inject(ErrorHandler);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;

  readonly apiData$ = new BehaviorSubject<unknown>({});
  readonly content$ = contentOf(this.config$);

  override ngOnInit(): void {
    super.ngOnInit();
    const mappings$ = this.config$.pipe(
      map(({ queryMappings }) => queryMappings),
      filter(mappings => Array.isArray(mappings)),
      map(mappings => this._sanitizeParams(mappings)),
      distinctUntilDeepChanged(),
    );
    const data$ = mappings$.pipe(
      switchMap(mappings => this.watchParams(mappings)),
      distinctUntilDeepChanged(),
      // The member may have changed the record on another screen: a dose that was taken there must not look open here.
      switchMap(params =>
        merge(returnsTo(this.element), outdated$).pipe(
          map(() => params),
          startWith(params),
        ),
      ),
      switchMap(params =>
        this._callApi(this.config.apiProxy, params).pipe(
          // Reported here, or the next change of a value would ask no more.
          catchError((error: unknown) => {
            this.errors.handleError(error);
            return EMPTY;
          }),
        ),
      ),
    );
    this.subscriptions.add(data$.subscribe(data => this.apiData$.next(data)));
  }

  _sanitizeParams(mappings: QueryMapping[]): QueryMapping[] {
    return mappings
      .map(({ queryParam = '', binding }) => ({ queryParam: queryParam.trim(), binding }))
      .filter(({ queryParam }) => queryParam);
  }

  _getParams(model: CombinedData, mappings: QueryMapping[]): Map<string, string> {
    return new Map(mappings.map(({ queryParam = '', binding }) => [queryParam, this._getParam(model, binding)]));
  }

  _getParam(model: CombinedData, binding: string): string {
    let value: unknown;
    try {
      value = this._dataManagerService?.getDataRaw(binding, DataSource.CombinedModel, model);
    } catch (error) {
      console.error('Failed evaluating API param', error);
      return '';
    }
    if (typeof value === 'string' || typeof value === 'number') return String(value);
    console.error(`Invalid API param type "${typeof value}", for query "${binding}". Defaulting to ""`, value);
    return '';
  }

  _callApi(apiProxy: string | undefined, params: Map<string, string>): Observable<unknown> {
    if (!apiProxy) return EMPTY;
    const context = getPlatformApiContext();
    const query = Array.from(params, pair => pair.map(encodeURIComponent).join('=')).join('&');
    const path = `${apiProxy.replaceAll(':', '/')}?${query}`;
    return this.http.get(platformUrl(context, 'proxy', path), { headers: platformHeaders(context) });
  }

  private watchParams(mappings: QueryMapping[]): Observable<Map<string, string>> {
    if (!this._dataManagerService) return EMPTY;
    const texts = mappings.map(({ binding }) => binding);
    return watchPage(this._dataManagerService, texts).pipe(map(model => this._getParams(model, mappings)));
  }
}

/** Each time that the member comes back to the screen which holds the element. */
function returnsTo(element: Element): Observable<unknown> {
  return screenEvent(element, 'ionViewWillEnter').pipe(skipUntil(screenEvent(element, 'ionViewDidLeave')));
}
