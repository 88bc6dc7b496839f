import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, map } from 'rxjs';
import { KVR_APP_ID, MobilePlatformConfig, VARIATION_PROVIDER } from '../api/platform.config';
import { ConfigurationFacadeService } from '../configurations/configuration.facade';
import { getLookupKey, type ConfigurationLookup, type ConfigurationState } from '../configurations/configuration.model';
import { distinctByJson, selectConfiguration } from '../configurations/configuration.operators';

interface Held {
  lookup: ConfigurationLookup;
  state$: BehaviorSubject<ConfigurationState>;
}

const nothing: ConfigurationState = { isLoading: false };

/** Shares one stream for each server configuration, and stores the member's context for widget bundles. */
@Injectable({ providedIn: 'root' })
export class VariationsService {
  private readonly appId = inject(KVR_APP_ID);
  private readonly apiUrl = inject(MobilePlatformConfig).apiUrl;
  private readonly configurations = inject(ConfigurationFacadeService);
  private readonly held = new Map<string, Held>();

  /** The member's variation, empty while nobody is known. Configurations that are asked for after a change are loaded for the new one. */
  readonly variation$ = new BehaviorSubject('');

  constructor() {
    inject(VARIATION_PROVIDER)
      .variation$(this.appId, 'app', 'app')
      .subscribe((variation = '') => {
        this.writeSessionContext(variation);
        this.configurations.keepFor(variation);
        if (variation) this.loadAgain();
        this.variation$.next(variation);
      });
  }

  /**
   * Follows a configuration, loading it on first use and after a failure.
   * Its content is the store's own and must not be changed, unless `deepCopy` asks for a copy.
   */
  configuration$<T = unknown>(
    lookup: ConfigurationLookup,
    deepCopy = false,
    useCache = true,
  ): BehaviorSubject<ConfigurationState<T>> {
    const key = getLookupKey(lookup);
    const before = this.held.get(key)?.state$;
    if (useCache && before && !before.hasError && !before.value.error) return before as BehaviorSubject<ConfigurationState<T>>;

    const state$ = new BehaviorSubject(nothing);
    this.configurations.allConfigurations$
      .pipe(
        selectConfiguration(lookup),
        // The store drops the entries of a member who has left, and their content must not stay here either.
        map(state => state ?? nothing),
        distinctByJson(),
        map(state =>
          deepCopy && state.config ? { ...state, config: JSON.parse(JSON.stringify(state.config)) as unknown } : state,
        ),
      )
      .subscribe(state$);
    this.held.set(key, { lookup, state$ });
    this.configurations.loadConfiguration(lookup);
    return state$ as BehaviorSubject<ConfigurationState<T>>;
  }

  /** Loads a configuration again that could not be loaded, without a sign of it on the screen. Its subscribers get the answer. */
  retry(lookup: ConfigurationLookup): void {
    const state$ = this.held.get(getLookupKey(lookup))?.state$;
    if (!state$?.value.error) return;
    // The state that the store will report in a moment. Without it, another call in between would load the configuration once more.
    state$.next({ ...state$.value, isLoading: true, error: undefined });
    this.configurations.loadConfiguration(lookup, true);
  }

  /**
   * All held configurations were loaded for nobody or for another member. Those on screen are loaded again now, the others when
   * next asked for.
   */
  private loadAgain(): void {
    for (const [key, { lookup, state$ }] of this.held) {
      if (state$.observed) this.configurations.loadConfiguration(lookup);
      else this.held.delete(key);
    }
  }

  /** Widget bundles don't share the app's services, and read these values from the session storage. */
  private writeSessionContext(variation: string): void {
    const context = { jwtPath: 'auth_token', client: 'app', api: this.apiUrl, appId: this.appId, variation };
    for (const [key, value] of Object.entries(context)) sessionStorage.setItem(key, value);
  }
}
