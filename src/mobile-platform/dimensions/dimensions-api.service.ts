import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '../api/api.service';
import type { Dimensions } from './dimensions.model';

@Injectable({ providedIn: 'root' })
export class DimensionApiService {
  private readonly api = inject(ApiService);

  load(): Observable<Dimensions> {
    return this.api.getRecord('views/dimensions');
  }

  getBySecret(secret: object): Observable<Dimensions> {
    return this.api.get('views/dimensions/secret', { secret });
  }

  getVariationBySecret(secret: object): Observable<{ variation?: string }> {
    return this.api.get('views/dimensions/secret/variation', { secret });
  }
}
