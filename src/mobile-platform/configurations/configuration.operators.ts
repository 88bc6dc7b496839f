import { MAINTENANCE_ERROR } from '~/util';
import { distinctUntilChanged, filter, map, pipe, tap, type MonoTypeOperatorFunction, type OperatorFunction } from 'rxjs';
import { getLookupKey, type ConfigurationLookup, type Configurations, type ConfigurationState } from './configuration.model';

export function selectConfiguration(
  lookup?: ConfigurationLookup,
): OperatorFunction<Configurations, ConfigurationState | undefined> {
  return map(configurations => (lookup ? configurations[getLookupKey(lookup)] : undefined));
}

export function distinctByJson<T>(): MonoTypeOperatorFunction<T> {
  // Compares JSON texts that are made as a value arrives, since subscribers may change the value itself.
  return distinctUntilChanged(Object.is, value => JSON.stringify(value));
}

export function notLoading<T>(): MonoTypeOperatorFunction<ConfigurationState<T>> {
  return filter(({ isLoading }) => !isLoading);
}

export function withoutError<T>(): MonoTypeOperatorFunction<ConfigurationState<T>> {
  return filter(({ error }) => !error);
}

export function definedConfig<T>(): OperatorFunction<ConfigurationState<T>, T> {
  return pipe(
    map(({ config }) => config),
    filter(config => config !== undefined),
  );
}

/**
 * The configuration of every settled state, which may hold none.
 * One that is held already passes at once, and stays when the fresh load is slow or fails.
 */
export function readyConfig<T>(): OperatorFunction<ConfigurationState<T>, T | undefined> {
  return pipe(
    filter(({ config, isLoading, error }) => config !== undefined || !(isLoading || error)),
    map(({ config }) => config),
    distinctByJson(),
  );
}

/** Reports each state with an error; by default only while no configuration is held. */
export function reportConfigError<T>(
  report: (error: unknown) => unknown,
  skipWhenConfig = true,
): MonoTypeOperatorFunction<ConfigurationState<T>> {
  return tap(({ config, error }) => {
    if (error && !(skipWhenConfig && config !== undefined)) report(error);
  });
}

/**
 * Like `readyConfig`, but also reports errors. An outage is left out: the maintenance overlay shows it, and the configuration is
 * loaded again after it.
 */
export function configOrError<T>(report: (error: unknown) => void): OperatorFunction<ConfigurationState<T>, T | undefined> {
  return pipe(
    reportConfigError(error => error === MAINTENANCE_ERROR || report(error)),
    readyConfig(),
  );
}
