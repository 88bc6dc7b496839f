import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '../requests/request-state';
import type { Dimensions } from './dimensions.model';

export const DimensionsActions = createActionGroup({
  source: 'DimensionStoreService',
  events: {
    Load: emptyProps(),
    'Load success': props<{ data: Dimensions }>(),
    'Load failed': props<{ error: unknown }>(),
  },
});

interface DimensionsState extends RequestState {
  dimensions: Dimensions;
}

const initial: DimensionsState = { ...idle, dimensions: {} };

export const dimensionsFeature = createFeature({
  name: 'dimensions',
  reducer: createReducer(
    initial,
    on(DimensionsActions.load, asked),
    on(DimensionsActions.loadSuccess, (state, { data }) => ({ ...state, isLoading: false, dimensions: data })),
    on(DimensionsActions.loadFailed, refused),
  ),
});
