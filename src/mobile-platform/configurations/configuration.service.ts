import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiService } from '../api/api.service';
import type { ConfigurationLookup } from './configuration.model';
import type { ConfigurationAnswer } from './configuration.store';

@Injectable({ providedIn: 'root' })
export class ConfigurationService {
  private readonly api = inject(ApiService);

  load({ feature, type, key, secret }: ConfigurationLookup, inBackground?: boolean): Observable<ConfigurationAnswer> {
    const path = `configurations/my/${encodeURIComponent(feature)}/${encodeURIComponent(type)}`;
    return this.api
      .get<ConfigurationAnswer>(path, { params: { key: key || undefined }, secret, inBackground })
      .pipe(map(answer => ({ ...answer, config: answer.config ?? undefined })));
  }
}
