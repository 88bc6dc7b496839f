import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, map, type Observable, ReplaySubject, skip, skipWhile, switchMap, take } from 'rxjs';
import {
  ConfigurationFacadeService,
  type ConfigurationState,
  definedConfig,
  distinctByJson,
  MpLoggerService,
  notLoading,
  PersonProfileFacadeService,
  selectConfiguration,
  VariationsService,
} from '~/mobile-platform';
import { filterDefinedValues, MAINTENANCE_ERROR, parseJson } from '~/util';
import { AUTH_CONFIG_LOOKUP, AuthConfigStorageKey, type AuthProviderConfig, DEFAULT_AUTH_PROVIDER_CONFIG } from './auth-config';

/** Knows how the member signs in. The configuration is stored, so that it is known at the next launch. */
@Injectable({ providedIn: 'root' })
export class AuthenticationConfigService {
  private readonly logger = inject(MpLoggerService).getInstance('AuthenticationConfigService');
  private readonly configurations = inject(ConfigurationFacadeService);
  private readonly variations = inject(VariationsService);

  /** Holds the current configuration. */
  readonly cachedConfig$ = new BehaviorSubject<AuthProviderConfig | undefined>(
    parseJson(localStorage.getItem(AuthConfigStorageKey.config), DEFAULT_AUTH_PROVIDER_CONFIG),
  );

  /** Emits the configurations that arrive after the subscription, without the present one. */
  get config$(): Observable<AuthProviderConfig | undefined> {
    return this.cachedConfig$.pipe(skip(1));
  }

  get config(): AuthProviderConfig | undefined {
    return this.cachedConfig$.value;
  }

  get hasCachedConfig(): boolean {
    return !!localStorage.getItem(AuthConfigStorageKey.config);
  }

  constructor() {
    // Begins with the first profile. When the member's company changes, `VariationsService` loads its configuration anew.
    inject(PersonProfileFacadeService)
      .current$.pipe(
        filterDefinedValues(),
        take(1),
        switchMap(() => this.variations.configuration$<AuthProviderConfig>(AUTH_CONFIG_LOOKUP)),
        definedConfig(),
        distinctByJson(),
      )
      .subscribe(config => this.cachedConfig$.next(config));
    this.config$.subscribe(config => {
      this.logger.trace('New auth config from store', config);
      this.save(config);
    });
  }

  /** Loads the configuration of a company for somebody who is not its member yet, and uses it from then on. */
  loadBySecret$(secret: object): Observable<AuthProviderConfig | undefined> {
    this.logger.trace('Requesting to load config by secret');
    const answer$ = new ReplaySubject<AuthProviderConfig | undefined>(1);
    this.configurations.allConfigurations$
      .pipe(
        selectConfiguration(AUTH_CONFIG_LOOKUP),
        filterDefinedValues(),
        // Skips the result of an earlier request.
        skipWhile(({ isLoading }) => !isLoading),
        notLoading(),
        take(1),
        map(state => this.settle(state as ConfigurationState<AuthProviderConfig>)),
      )
      .subscribe(answer$);
    this.configurations.loadConfiguration({ ...AUTH_CONFIG_LOOKUP, secret });
    return answer$;
  }

  private settle({ error, config }: ConfigurationState<AuthProviderConfig>): AuthProviderConfig | undefined {
    if (error && (error as { status?: number }).status !== 404) {
      this.logger.error('Error loading authentication config', error);
      throw error === MAINTENANCE_ERROR
        ? error
        : new Error('The authentication configuration could not be loaded.', { cause: error });
    }
    if (error) this.logger.info('Authentication config not found, defaulting to OSSO');

    const next = error ? DEFAULT_AUTH_PROVIDER_CONFIG : config;
    this.logger.trace('New auth config by secret');
    this.save(next);
    if (JSON.stringify(next) !== JSON.stringify(this.config)) this.cachedConfig$.next(next);
    return next;
  }

  private save(config: AuthProviderConfig | undefined): void {
    this.logger.trace('Saving auth settings', config);
    if (config) localStorage.setItem(AuthConfigStorageKey.config, JSON.stringify(config));
    else localStorage.removeItem(AuthConfigStorageKey.config);
  }
}
