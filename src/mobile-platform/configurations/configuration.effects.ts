import { inject, Injectable } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import { MAINTENANCE_ERROR } from '~/util';
import { EMPTY, groupBy, map, mergeMap, switchMap, takeUntil, tap } from 'rxjs';
import { SessionEffects } from '../requests/session.effects';
import { SessionActions } from '../session/session';
import { ConfigurationCache } from './configuration.cache';
import { getLookupKey } from './configuration.model';
import { ConfigurationService } from './configuration.service';
import { ConfigurationActions } from './configuration.store';

@Injectable()
export class ConfigurationEffects extends SessionEffects {
  private readonly service = inject(ConfigurationService);
  private readonly cache = inject(ConfigurationCache);

  readonly preload$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ConfigurationActions.loadAllCache),
      mergeMap(() => this.cache.entries()),
      map(({ lookup, config }) => ConfigurationActions.preloadFromCache({ lookup, config: { ...lookup, config } })),
    ),
  );

  readonly load$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ConfigurationActions.load),
      groupBy(({ lookup }) => getLookupKey(lookup)),
      mergeMap(loads =>
        loads.pipe(
          switchMap(load =>
            this.persistent(load, {
              request: ({ lookup, inBackground }) =>
                this.service.load(lookup, inBackground).pipe(tap(({ config }) => this.cache.store(lookup, config))),
              success: (config, { lookup }) => ConfigurationActions.loadSuccess({ lookup, config }),
              failed: (error, { lookup, inBackground }) =>
                ConfigurationActions.loadFailed({
                  lookup,
                  // Screens don't report `MAINTENANCE_ERROR`, since the maintenance overlay does. A request in the background
                  // raises no overlay, and so needs an error of its own.
                  error: inBackground && error === MAINTENANCE_ERROR ? 'The back end cannot be reached.' : error,
                }),
            }).pipe(
              // Cancels requests for a member who has left. A request with a secret is for somebody without an account, and goes on.
              takeUntil(
                load.lookup.secret ? EMPTY : this.actions$.pipe(ofType(ConfigurationActions.reset, SessionActions.signedOut)),
              ),
            ),
          ),
        ),
      ),
    ),
  );
}
