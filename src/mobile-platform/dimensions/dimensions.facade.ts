import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { DimensionsActions, dimensionsFeature } from './dimensions.store';

@Injectable({ providedIn: 'root' })
export class DimensionsFacadeService {
  private readonly store = inject(Store);

  readonly dimensions$ = this.store.select(dimensionsFeature.selectDimensions);

  load(): void {
    this.store.dispatch(DimensionsActions.load());
  }
}
