import { ElementRef, inject, Injectable } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { Store } from '@ngrx/store';
import { ApiService, MpLoggerService, PluginsFacadeService, VariationsService } from '~/mobile-platform';
import { distinctUntilDeepChanged, isRefusal, pathJoin, renewals$ } from '~/util';
import { awaitRest, compileExpression, looksSame } from '~/widget-core';
import {
  catchError,
  combineLatest,
  defer,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  of,
  startWith,
  switchMap,
  take,
  tap,
  type Observable,
} from 'rxjs';
import { PageDataType, type DataSourceConfig, type PageDataConfig } from './page-config';

export interface QueryParam {
  param: string;
  query: string;
}

/** Stands for data that are still on their way: a request has failed and is repeated, or the last answer is of an earlier day. */
const awaited = Symbol();

/** Collects the data of one content page from the sources that its configuration names. */
@Injectable()
export class PageDataService {
  private readonly route = inject(ActivatedRoute);
  private readonly store = inject<Store<object>>(Store);
  private readonly plugins = inject(PluginsFacadeService);
  private readonly variations = inject(VariationsService);
  private readonly api = inject(ApiService);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly logger = inject(MpLoggerService).getInstance('PageDataService');

  data$(config: PageDataConfig = { type: PageDataType.none }): Observable<unknown> {
    switch (config.type) {
      case PageDataType.state:
        return this.source$(config);
      case PageDataType.params:
        // An address without a result gives an empty record: unlike the store, it will have none later either.
        return this.source$(config).pipe(map(data => (data === undefined ? {} : data)));
      case PageDataType.advanced:
        return this.advanced$(config.sources ?? []);
      default:
        return of({});
    }
  }

  private advanced$(sources: NonNullable<PageDataConfig['sources']>): Observable<Record<string, unknown>> {
    if (sources.length === 0) return of({});
    return combineLatest(sources.map(({ data }) => this.source$(data))).pipe(
      map(values => {
        const members = sources.map(({ key }, index) => [key, values[index] === awaited ? undefined : values[index]]);
        const data = Object.fromEntries(members) as Record<string, unknown>;
        return values.includes(awaited) ? awaitRest(data) : data;
      }),
    );
  }

  private source$(config?: DataSourceConfig): Observable<unknown> {
    switch (config?.type) {
      case PageDataType.state:
        return this.state$(config.stateQuery);
      case PageDataType.params:
        return this.route.queryParams.pipe(map(params => this.evaluate(config.urlQuery, params)));
      case PageDataType.api:
        return this.proxy$(config);
      case PageDataType.configuration:
        return this.configuration$(config);
      default:
        return of(null);
    }
  }

  private state$(query = ''): Observable<unknown> {
    return this.store.pipe(
      // Every action makes a new state, but few change the parts that the query reads.
      distinctUntilChanged((before, now) => looksSame(query, before, now)),
      map(state => this.evaluate(query, state)),
      distinctUntilDeepChanged(),
    );
  }

  /** Loads the data again when the member returns to the page. The old data stay until then, unless they are of an earlier day. */
  private proxy$({ proxy = '', queryParams = [], enabledForPlugins = [] }: DataSourceConfig): Observable<unknown> {
    let isFirst = true;
    let loadedOn = '';
    const occasions$ = renewals$(this.element).pipe(startWith(undefined));
    return combineLatest([this.plugins.status$.pipe(distinctUntilDeepChanged()), this.route.queryParams, occasions$]).pipe(
      switchMap(([status, params]) => {
        if (enabledForPlugins.some(plugin => !status[plugin])) return of(undefined);
        const query = queryParams
          .map(({ param, query }) => [param, this.evaluate(query, params)] as const)
          .filter(([, value]) => value !== undefined)
          .map(([param, value]) => `${param}=${typeof value === 'object' ? '' : String(value)}`)
          .join('&');
        const path = pathJoin('proxy', ...proxy.split(':'));
        const address = query ? `${path}?${query}` : path;
        const today = new Date().toDateString();
        let attempt = 0;
        const answer$ = defer(() => this.api.get(address, { inBackground: !isFirst })).pipe(
          tap(() => (loadedOn = today)),
          catchError((error: unknown, again) => {
            const again$ = this.nextTry(error, attempt++).pipe(switchMap(() => again));
            return loadedOn ? again$ : again$.pipe(startWith(absent(error)));
          }),
          tap(() => (isFirst = false)),
        );
        return loadedOn && loadedOn !== today ? answer$.pipe(startWith(awaited)) : answer$;
      }),
    );
  }

  private configuration$({ configType = '', featureId = '', key = '' }: DataSourceConfig): Observable<unknown> {
    const lookup = { type: configType, feature: featureId, key };
    return this.variations.configuration$(lookup).pipe(
      // A missing configuration gives no value, so that the page doesn't wait for it for ever.
      filter(({ config, isLoading }) => config !== undefined || !isLoading),
      switchMap(({ config, error }, attempt) => {
        if (config !== undefined || !error) return of(config);
        const retry$ = this.nextTry(error, attempt).pipe(tap(() => this.variations.retry(lookup)));
        return retry$.pipe(ignoreElements(), startWith(absent(error)));
      }),
    );
  }

  private nextTry(error: unknown, attempt: number): Observable<unknown> {
    return renewals$(this.element, { error, attempt }).pipe(take(1));
  }

  private evaluate(query = '', input: unknown): unknown {
    try {
      return compileExpression(query).evaluate(input);
    } catch (error) {
      this.logger.error('JSONata query evaluation error', error);
      return {};
    }
  }
}

/** The value of a source after a failure: none if the request was refused, or else data that are still awaited. */
function absent(error: unknown): typeof awaited | undefined {
  return isRefusal(error) ? undefined : awaited;
}
