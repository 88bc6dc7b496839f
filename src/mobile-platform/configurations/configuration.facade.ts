import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { MpLoggerService } from '../logger/logger.service';
import { ConfigurationCache } from './configuration.cache';
import type { ConfigurationLookup } from './configuration.model';
import { ConfigurationActions, configurationFeature } from './configuration.store';

/** Server configurations as the store holds them. Screens ask `VariationsService`, which shares one stream per lookup. */
@Injectable({ providedIn: 'root' })
export class ConfigurationFacadeService {
  private readonly store = inject(Store);
  private readonly cache = inject(ConfigurationCache);
  private readonly logger = inject(MpLoggerService).getInstance('ConfigurationFacadeService');

  readonly allConfigurations$ = this.store.select(configurationFeature.selectConfigs);

  constructor() {
    this.logger.debug('Loading cache');
    this.store.dispatch(ConfigurationActions.loadAllCache());
  }

  loadConfiguration(lookup: ConfigurationLookup, inBackground?: boolean): void {
    this.logger.debug('Load config', lookup);
    this.logger.trace(`Called ${new Error().stack?.split('\n')[2]?.trim()}`);
    this.store.dispatch(ConfigurationActions.load({ lookup, inBackground }));
  }

  resetConfigurations(): void {
    this.store.dispatch(ConfigurationActions.reset());
  }

  /** Hands the held configurations to the members of a variation. Those of another company are removed from the store and the phone. */
  keepFor(variation: string): void {
    if (this.cache.handTo(variation)) this.resetConfigurations();
  }
}
