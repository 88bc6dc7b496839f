import { DestroyRef, inject, Injectable, NgZone } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { filterDefinedValues, MAINTENANCE_ERROR } from '~/util';
import { BehaviorSubject, combineLatest, distinctUntilChanged, filter, map, type Observable } from 'rxjs';
import { MobilePlatformConfig } from '../api/platform.config';
import { MpLoggerService } from '../logger/logger.service';
import { GENERAL_TRANSLATIONS, I18nActions, i18nFeature, type LanguagePack } from './i18n.store';
import { JsonLocator, TranslationScheme } from './json-locator';

/** Reads texts of one group of the language pack. */
export interface FeatureGetter {
  get(key: string): string;
  has(key: string): boolean;
}

/** Gives a new object after every load, also of the same language. */
const loadedPack = createSelector(i18nFeature.selectTerms, i18nFeature.selectLanguage, (terms, language) => ({
  terms,
  language,
}));

const languageKey = 'mp#language';
const forcedLanguageKey = 'mp-debug-language';

/** The texts of the app in the member's language. */
@Injectable({ providedIn: 'root' })
export class I18nFacadeService {
  private readonly store = inject(Store);
  private readonly zone = inject(NgZone);
  private readonly logger = inject(MpLoggerService).getInstance('I18nFacadeService');
  private readonly getters = new Map<string, FeatureGetter>();

  readonly defaultLanguage = inject(MobilePlatformConfig).defaultLanguage;
  readonly languagePack$ = new BehaviorSubject<LanguagePack>({});
  /** True for good once there are texts to show. */
  readonly isReady$ = new BehaviorSubject(false);
  /** Emits an equal code again when its pack has loaded, so that code which reads texts reads them anew. */
  readonly currentLanguage$ = new BehaviorSubject(localStorage.getItem(languageKey) || this.defaultLanguage);
  readonly availableLanguageList$ = this.store.select(i18nFeature.selectAvailableLanguageList);
  readonly errors$ = this.store.select(i18nFeature.selectError).pipe(filterDefinedValues());
  /**
   * Emits when a language can't be loaded; the app keeps its texts. An outage is left out, since the language is loaded again
   * after it.
   */
  readonly languageFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(I18nActions.loadFailed),
    filter(({ error }) => error !== MAINTENANCE_ERROR),
  );
  readonly currentLanguageName$ = combineLatest([this.currentLanguage$, this.availableLanguageList$]).pipe(
    map(([current, languages]) => languages.find(({ code }) => code === current)?.title ?? current),
    distinctUntilChanged(),
  );

  constructor() {
    const chosen = this.currentLanguage$.value;
    // The texts are set first: subscribers to the language read them at once.
    this.store.select(loadedPack).subscribe(({ terms, language }) => {
      if (Object.keys(terms).length > 0) {
        this.languagePack$.next(terms);
        this.isReady$.next(true);
      }
      if (language) this.currentLanguage$.next(language);
    });

    // `currentLanguage$` may give the language of the held texts by now, while the member has just chosen another one.
    this.loadLanguage(chosen);
    this.loadAvailableLanguageList();
    this.followForcedLanguage();
  }

  switchLanguage(code: string): void {
    this.loadLanguage(code);
    this.currentLanguage$.next(code);
    localStorage.setItem(languageKey, code);
  }

  // Both wait for a microtask, since during start-up the effects may not listen yet. They wait no longer, since the first screen
  // needs texts.
  loadLanguage(code: string): void {
    queueMicrotask(() => this.store.dispatch(I18nActions.load({ language: code })));
  }

  loadAvailableLanguageList(): void {
    queueMicrotask(() => this.store.dispatch(I18nActions.loadList()));
  }

  /** The text from the group, or else from the general group, or else a mark that it is missing. Empty texts count as texts. */
  get(feature: string, key: string): string {
    return this.find(feature, key) ?? `[MISSING] ${key}`;
  }

  has(feature: string, key: string): boolean {
    return this.find(feature, key) !== undefined;
  }

  featureGetter(feature: string): FeatureGetter {
    const getter = this.getters.get(feature) ?? { get: key => this.get(feature, key), has: key => this.has(feature, key) };
    this.getters.set(feature, getter);
    return getter;
  }

  /** Puts texts into a JSON document, in place, where their keys say so: "json-lookup://[id=hero].title". */
  translateJson<T>(json: T, translations: Record<string, string | undefined>): T {
    const document = new JsonLocator(json);
    for (const [key, text] of Object.entries(translations)) {
      const [, scheme, locator] = /([\w-]+):\/\/(.*)/s.exec(key) ?? [];
      if (scheme === TranslationScheme.jsonLookup && !document.replace(locator, text))
        this.logger.debug('Failed lookup', { locator, value: text });
    }
    return json;
  }

  private find(feature: string, key: string): string | undefined {
    const pack = this.languagePack$.value;
    return pack[feature]?.[key] ?? pack[GENERAL_TRANSLATIONS]?.[key] ?? undefined;
  }

  /** Lets a tester force a language through the local storage, without touching the member's choice. */
  private followForcedLanguage(): void {
    const look = (): void => {
      const forced = localStorage.getItem(forcedLanguageKey);
      if (!forced || forced === this.currentLanguage$.value) return;
      this.logger.info('Language switch detected');
      this.zone.run(() => this.loadLanguage(forced));
    };
    const timer = this.zone.runOutsideAngular(() => setInterval(look, 1000));
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }
}
