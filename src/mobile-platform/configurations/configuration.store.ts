import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import {
  getLookupKey,
  isOfPage,
  type ConfigurationLookup,
  type Configurations,
  type ConfigurationState,
} from './configuration.model';

/** The back end's answer; its other members are of no use here. */
export interface ConfigurationAnswer {
  config?: unknown;
}

export const ConfigurationActions = createActionGroup({
  source: 'ConfigurationService',
  events: {
    'Load all cache': emptyProps(),
    Load: props<{ lookup: ConfigurationLookup; inBackground?: boolean }>(),
    'Load success': props<{ lookup: ConfigurationLookup; config: ConfigurationAnswer }>(),
    'Load failed': props<{ lookup: ConfigurationLookup; error: unknown }>(),
    'Preload from cache': props<{ lookup: ConfigurationLookup; config: ConfigurationLookup & ConfigurationAnswer }>(),
    Reset: emptyProps(),
  },
});

const initial: { configs: Configurations } = { configs: {} };

function change(state: typeof initial, lookup: ConfigurationLookup, part: Partial<ConfigurationState>): typeof initial {
  const key = getLookupKey(lookup);
  return { configs: { ...state.configs, [key]: { ...(state.configs[key] ?? { isLoading: false }), ...part } } };
}

export const configurationFeature = createFeature({
  name: 'configuration',
  reducer: createReducer(
    initial,
    on(ConfigurationActions.preloadFromCache, (state, { lookup, config: { config } }) =>
      getLookupKey(lookup) in state.configs ? state : change(state, lookup, { config }),
    ),
    on(ConfigurationActions.load, (state, { lookup }) => change(state, lookup, { isLoading: true, error: undefined })),
    on(ConfigurationActions.loadSuccess, (state, { lookup, config: { config } }) => {
      // A page can't be shown without its configuration. Others may be missing: a company may have no colours of its own.
      const error = config === undefined && isOfPage(lookup) ? 'The answer holds no configuration.' : undefined;
      return change(state, lookup, { isLoading: false, config, error });
    }),
    on(ConfigurationActions.loadFailed, (state, { lookup, error }) => change(state, lookup, { isLoading: false, error })),
    on(ConfigurationActions.reset, () => initial),
  ),
});
