import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '../requests/request-state';

/** Which optional features are switched on, by name. */
export type PluginStatus = Record<string, boolean | undefined>;

export const PluginsActions = createActionGroup({
  source: 'Plugins',
  events: {
    'Load status': emptyProps(),
    'Load status success': props<{ data: PluginStatus }>(),
    'Load status failed': props<{ error: unknown }>(),
  },
});

interface PluginsState extends RequestState {
  status: PluginStatus;
}

const initial: PluginsState = { ...idle, status: {} };

export const pluginsFeature = createFeature({
  name: 'plugins',
  reducer: createReducer(
    initial,
    on(PluginsActions.loadStatus, asked),
    on(PluginsActions.loadStatusSuccess, (state, { data }) => ({ ...state, isLoading: false, status: data })),
    on(PluginsActions.loadStatusFailed, refused),
  ),
});
