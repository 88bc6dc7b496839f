import { HttpClient, HttpContext, type HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ElementRef, ErrorHandler, inject, type OnInit } from '@angular/core';
import {
  awaitRest,
  DataSource,
  distinctUntilDeepChanged,
  IN_BACKGROUND,
  MEMBER_HTTP_CLIENT,
  QuarlConfigService,
  renewals$,
  untilLoaded,
  WidgetBaseComponent,
  withoutNulls,
  type CombinedData,
} from 'trdx-ostrelos-ui-widget-core';
import {
  BehaviorSubject,
  catchError,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  merge,
  of,
  skip,
  startWith,
  switchMap,
  tap,
  throwError,
  timer,
  type Observable,
} from 'rxjs';
import { contentOf, watchPage, type PageContent } from '../shared/nested-page';
import { getPlatformApiContext, platformHeaders, platformUrl } from '../shared/platform';

export interface QueryMapping {
  queryParam?: string;
  /** A JSONata expression for the value, evaluated over the data of the page around the block. */
  binding: string;
}

export interface DataProviderConfig {
  /** The parts of a path of the back end's proxy, separated by ":". */
  apiProxy?: string;
  queryMappings?: QueryMapping[];
  content?: PageContent;
}

/** Draws a nested page over data of the back end, which are loaded again whenever the query parameters change. */
@Component({
  template: `<div class="data-provider-widget" [style.visibility]="(isHidden$ | async) ? 'hidden' : null">
    @for (current of [{ page }]; track current.page) {
      <quarl-renderer [data]="apiData$ | async" [slotConfig]="content$ | async" />
    }
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataProviderWidgetComponent extends WidgetBaseComponent<DataProviderConfig> implements OnInit {
  override readonly __databound = true;

  private readonly http = inject(HttpClient);
  private readonly memberHttp = inject(MEMBER_HTTP_CLIENT, { optional: true });
  private readonly errors = inject(ErrorHandler);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;

  private readonly pages = inject(QuarlConfigService);
  /** Emits when a designer changes the proxy, which never happens on a page in use. */
  private readonly otherProxy$ = this.config$.pipe(
    map(({ apiProxy }) => apiProxy),
    distinctUntilChanged(),
    skip(1),
    filter(() => this.pages.editMode),
  );

  readonly apiData$ = new BehaviorSubject<unknown>(awaitRest({}));
  readonly content$ = contentOf(this.config$);

  /** Grows when the parameters change: they may stand for another person, so the nested page is built anew for their data. */
  protected page = 0;
  private params?: string;
  /** The day of the last request that has ended, whether it succeeded or failed. */
  private askedOn = '';

  private readonly isOutdated$ = new BehaviorSubject(false);
  /**
   * The old page is hidden, not removed, so that the page around it doesn't jump; and only if the answer takes long enough to be
   * noticed.
   */
  protected readonly isHidden$ = this.isOutdated$.pipe(
    distinctUntilChanged(),
    switchMap(isOutdated => (isOutdated ? timer(300).pipe(map(() => true)) : of(false))),
  );

  override ngOnInit(): void {
    super.ngOnInit();
    const mappings$ = this.config$.pipe(
      map(({ queryMappings }) => queryMappings),
      filter(mappings => Array.isArray(mappings)),
      map(mappings => this._sanitizeParams(mappings)),
      distinctUntilDeepChanged(),
    );
    const answers$ = mappings$.pipe(
      switchMap(mappings => this.watchParams(mappings)),
      distinctUntilDeepChanged(),
      // Loads the data again when the member returns, since another screen may have changed them: a dose that was taken there
      // must not look open here.
      switchMap(params =>
        merge(renewals$(this.element), this.otherProxy$).pipe(
          map(() => params),
          startWith(params),
        ),
      ),
      // Waits for a pause, since designers type the name of the proxy letter by letter.
      switchMap(params => (this.pages.editMode ? timer(500) : of(0)).pipe(map(() => params))),
      switchMap(params => this.load(params)),
    );
    this.subscriptions.add(answers$.subscribe());
  }

  private load(params: Map<string, string>): Observable<unknown> {
    const content = JSON.stringify([...params]);
    this.params ??= content;
    const isAgain = (): boolean => content === this.params && !!this.askedOn;
    const today = new Date().toDateString();
    // The doses of yesterday must not be taken for those of today.
    if (isAgain() && this.askedOn !== today) this.apiData$.next(awaitRest({}));
    this.isOutdated$.next(content !== this.params);

    const show = (data: unknown): void => {
      if (content !== this.params) this.page++;
      this.params = content;
      this.askedOn = today;
      this.isOutdated$.next(false);
      this.apiData$.next(data);
    };
    return defer(() => this._callApi(this.config.apiProxy, params, isAgain())).pipe(
      tap(show),
      untilLoaded(this.element, error => {
        this.errors.handleError(error);
        this.askedOn = today;
        if (content !== this.params) show(awaitRest({}));
      }),
    );
  }

  _sanitizeParams(mappings: QueryMapping[]): QueryMapping[] {
    return withoutNulls(mappings)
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

  _callApi(apiProxy: string | undefined, params: Map<string, string>, inBackground = false): Observable<unknown> {
    if (!apiProxy) return of({});
    const platform = getPlatformApiContext();
    const query = Array.from(params, pair => pair.map(encodeURIComponent).join('=')).join('&');
    const path = `${apiProxy.replaceAll(':', '/')}?${query}`;
    const url = platformUrl(platform, 'proxy', path);
    const headers = platformHeaders(platform);
    const context = new HttpContext().set(IN_BACKGROUND, inBackground);
    return this.http.get(url, { headers }).pipe(
      // Repeats the request with the app's own client: that takes a token which was renewed meanwhile, or else leads to the login page.
      catchError((error: HttpErrorResponse) =>
        error.status === 401 && this.memberHttp ? this.memberHttp.get(url, { headers, context }) : throwError(() => error),
      ),
    );
  }

  private watchParams(mappings: QueryMapping[]): Observable<Map<string, string>> {
    if (!this._dataManagerService) return EMPTY;
    const texts = mappings.map(({ binding }) => binding);
    return watchPage(this._dataManagerService, texts).pipe(
      filter(model => model !== undefined),
      map(model => this._getParams(model, mappings)),
    );
  }
}
