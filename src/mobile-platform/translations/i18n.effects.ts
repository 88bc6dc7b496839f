/*
 * Loads language packs and the list of languages, and reports each outcome as an action for the
 * translation state. A newer action of the same kind cancels an unanswered request, and
 * `persistent` dispatches an action again after an outage. If a pack fails for another reason, the
 * default language may step in.
 */
import { inject, Injectable } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { MAINTENANCE_ERROR } from '~/util';
import { catchError, map, switchMap, take, throwError, type Observable } from 'rxjs';
import { MobilePlatformConfig } from '../api/platform.config';
import { SessionEffects } from '../requests/session.effects';
import { I18nService } from './i18n.service';
import { I18nActions, i18nFeature, type LanguagePack } from './i18n.store';

interface Loaded {
  data: LanguagePack;
  /**
   * The language of `data`, which after a fallback is the default one and not the one asked for.
   */
  language: string;
}

/** Unlike other requests, those for languages go on after a sign-out, since they hold no data of a member. */
@Injectable()
export class I18nEffects extends SessionEffects {
  private readonly service = inject(I18nService);
  private readonly store = inject(Store);
  private readonly defaultLanguage = inject(MobilePlatformConfig).defaultLanguage;

  readonly load$ = createEffect(() =>
    this.actions$.pipe(
      ofType(I18nActions.load),
      switchMap(load =>
        this.persistent(load, {
          // The fallback is part of the request, so a pack that it finds is reported as a success,
          // and `loadFailed` follows only if it finds none.
          request: ({ language }) => this.pack(language).pipe(catchError((error: unknown) => this.firstTexts(language, error))),
          success: I18nActions.loadSuccess,
          failed: error => I18nActions.loadFailed({ error }),
        }),
      ),
    ),
  );

  readonly loadList$ = createEffect(() =>
    this.actions$.pipe(
      ofType(I18nActions.loadList),
      switchMap(load =>
        this.persistent(load, {
          request: () => this.service.getAvailableLanguageList(),
          success: data => I18nActions.loadListSuccess({ data }),
          failed: error => I18nActions.loadListFailed({ error }),
        }),
      ),
    ),
  );

  private pack(language: string): Observable<Loaded> {
    return this.service.load(language).pipe(map(data => ({ data, language })));
  }

  /** While the app has no texts at all, the default language replaces one that cannot be loaded. */
  private firstTexts(language: string, error: unknown): Observable<Loaded> {
    // The default language can't replace itself, and the outage error has to pass unchanged, since
    // `persistent` compares it to decide on a new attempt.
    if (language === this.defaultLanguage || error === MAINTENANCE_ERROR) return throwError(() => error);
    // Only the language held at this moment counts. Without `take(1)`, storing the default pack
    // would emit again and turn the finished load into a failure.
    return this.store.select(i18nFeature.selectLanguage).pipe(
      take(1),
      switchMap(held => (held ? throwError(() => error) : this.pack(this.defaultLanguage))),
    );
  }
}
