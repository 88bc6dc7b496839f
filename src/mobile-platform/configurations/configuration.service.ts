import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiService } from '../api/api.service';
import type { ConfigurationAnswer } from './configuration.store';

@Injectable({ providedIn: 'root' })
export class ConfigurationService {
  private readonly api = inject(ApiService);

  load(feature: string, type: string, key?: string, secret?: object): Observable<ConfigurationAnswer> {
    const path = `configurations/my/${encodeURIComponent(feature)}/${encodeURIComponent(type)}`;
    return this.api
      .get<ConfigurationAnswer>(path, { params: { key: key || undefined }, secret })
      .pipe(map(answer => ({ ...answer, config: answer.config ?? undefined })));
  }
}
