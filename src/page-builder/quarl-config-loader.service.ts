import { HttpClient, HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import {
  configOrError,
  ConfigurationTypes,
  distinctByJson,
  I18nFacadeService,
  KVR_APP_ID,
  MpLoggerService,
  VariationsService,
  type LanguagePack,
} from '~/mobile-platform';
import { IN_BACKGROUND, isJsonArray, parseJson, ReqHeaders, withoutNulls } from '~/util';
import type { Block, BlockTypeConfig } from '~/widget-core';
import { BehaviorSubject, combineLatest, map, Subject, takeUntil, throwError, type Observable } from 'rxjs';

/** One widget or configurator that the back end knows. */
export interface WidgetManifestEntry {
  componentId: string;
  url: string;
  blockConfig?: BlockTypeConfig;
}

/** Stands for a layout that is still loading. Compared by identity, since the back end may also give an empty one. */
export const awaitedLayout: Block[] = [];

/** Loads the layouts of server-configured pages, in the member's language. */
@Injectable({ providedIn: 'root' })
export class QuarlConfigLoaderService {
  private readonly http = inject(HttpClient);
  private readonly appId = inject(KVR_APP_ID);
  private readonly variations = inject(VariationsService);
  private readonly translations = inject(I18nFacadeService);
  private readonly logger = inject(MpLoggerService).getInstance('QuarlConfigLoaderService');
  private readonly layouts = new Map<string, BehaviorSubject<Block[]>>();

  /** The layout of a feature, at first `awaitedLayout`. All callers share one stream, until it fails. */
  getQuarlConfig(feature: string, secret?: object): BehaviorSubject<Block[]> {
    const known = this.layouts.get(feature);
    if (known && !known.hasError) return known;

    const layout$ = new BehaviorSubject(awaitedLayout);
    this.layouts.set(feature, layout$);
    const failure$ = new Subject<void>();
    const config$ = this.variations.configuration$<Block[] | string>({ feature, type: ConfigurationTypes.Quarl, secret }).pipe(
      configOrError(error => {
        failure$.next();
        layout$.error(error);
      }),
    );
    combineLatest([config$, this.translations.languagePack$])
      .pipe(
        // Translates a fresh copy each time: the configuration belongs to the store, and blocks change their options.
        map(([config, pack]) => (config === undefined ? config : this.translateConfig(feature, structuredClone(config), pack))),
        distinctByJson(),
        takeUntil(failure$),
      )
      .subscribe((layout = awaitedLayout) => layout$.next(layout));
    return layout$;
  }

  /** Puts the texts of the language pack into the feature's layout. A layout that is no list stays as it is. */
  translateConfig(feature: string, config: Block[] | string, pack: LanguagePack): Block[] {
    const start = performance.now();
    const layout = typeof config === 'string' ? parseJson<Block[]>(config, []) : config;
    const texts = pack[feature];
    if (texts && isJsonArray(layout)) {
      this.translations.translateJson(layout, texts);
      this.logger.trace('Translated config:', { translation: layout });
      this.logger.trace(`Translation time: ${performance.now() - start}ms`);
    }
    return layout;
  }

  /** Loads the list of all widgets. */
  loadManifests(address?: string, inBackground = false): Observable<WidgetManifestEntry[]> {
    if (!address) return throwError(() => new Error('Manifest url not provided !!!'));
    const headers = { [ReqHeaders.AppId]: this.appId };
    const context = new HttpContext().set(IN_BACKGROUND, inBackground);
    return this.http.get<WidgetManifestEntry[]>(address, { headers, context }).pipe(
      map(entries => {
        if (!isJsonArray(entries)) throw new TypeError('The widget manifest is no list.');
        return withoutNulls(entries);
      }),
    );
  }
}
