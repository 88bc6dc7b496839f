import { inject, Injectable, NgModule } from '@angular/core';
import { isJsonArray } from '~/util';
import { BehaviorSubject, combineLatest, filter, map, type Observable } from 'rxjs';
import { ConfigurationTypes } from '../configurations/configuration.model';
import { configOrError } from '../configurations/configuration.operators';
import { I18nFacadeService } from '../translations/i18n.facade';
import { I18nStoreModule } from '../translations/i18n.module';
import { VariationsModule } from '../variations/variations.module';
import { VariationsService } from '../variations/variations.service';

export enum ValueListName {
  gender = 'gender-list',
  relationship = 'relationship-list',
}

export interface ValueListItem {
  key: string;
  /** The text that the member sees. */
  value: string;
}

/** The text of one key, or the key itself where the list lacks it. */
export function valueOf(items: ValueListItem[] | null, key: string): string {
  return items?.find(item => item.key === key)?.value ?? key;
}

/** Short lists of choices: the back end names the keys, the language pack their texts. */
@Injectable({ providedIn: 'root' })
export class ValueListService {
  private readonly variations = inject(VariationsService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly lists = new Map<string, BehaviorSubject<ValueListItem[]>>();

  /** Follows the list and its language. Fails when the list cannot be loaded; the next call tries again then. */
  list$(name: string): Observable<ValueListItem[]> {
    const before = this.lists.get(name);
    if (before && !before.hasError) return before;
    const list = new BehaviorSubject<ValueListItem[]>([]);
    this.lists.set(name, list);
    this.follow(name, list, !before);
    return list;
  }

  /** Follows the text of one key. */
  listValue$(name: string, key: string): Observable<string> {
    return this.list$(name).pipe(map(items => valueOf(items, key)));
  }

  private follow(name: string, list: BehaviorSubject<ValueListItem[]>, useCache: boolean): void {
    const keys$ = this.variations
      .configuration$<string[]>({ feature: name, type: ConfigurationTypes.ValueList }, false, useCache)
      .pipe(
        // The copy from the cache may be no list. It is skipped then, since the fresh answer decides.
        filter(({ config, isLoading }) => !isLoading || isJsonArray(config ?? [])),
        map(state =>
          isJsonArray(state.config ?? []) ? state : { isLoading: false, error: new TypeError(`${name} is no list.`) },
        ),
        configOrError(error => list.error(error)),
      );
    combineLatest([keys$, this.i18n.languagePack$])
      .pipe(map(([keys = [], pack]) => keys.map(key => ({ key, value: pack[name]?.[key] ?? key }))))
      .subscribe(list);
  }
}

/** Gives each lazy module that imports it lists of its own over the one store. */
@NgModule({ imports: [VariationsModule, I18nStoreModule], providers: [ValueListService] })
export class ValueListModule {}
