import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { SessionEffects } from '../requests/session.effects';
import { DimensionApiService } from './dimensions-api.service';
import { DimensionsActions } from './dimensions.store';

@Injectable()
export class DimensionEffects extends SessionEffects {
  private readonly api = inject(DimensionApiService);

  readonly load$ = createEffect(() =>
    this.newest(DimensionsActions.load, {
      request: () => this.api.load(),
      success: data => DimensionsActions.loadSuccess({ data }),
      failed: error => DimensionsActions.loadFailed({ error }),
    }),
  );
}
