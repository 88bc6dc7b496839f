/*
 * Asks the back end for the texts of one language and for the languages on offer, keeping no
 * answer itself.
 */
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '../api/api.service';
import type { Language, LanguagePack } from './i18n.store';

@Injectable({ providedIn: 'root' })
export class I18nService {
  private readonly api = inject(ApiService);

  load(language: string): Observable<LanguagePack> {
    // Escaped, so that a code such as "a/b" stays one path segment, "a%2Fb".
    return this.api.getRecord(`localization/${encodeURIComponent(language)}`);
  }

  getAvailableLanguageList(): Observable<Language[]> {
    return this.api.getList('localization/languages/list');
  }
}
