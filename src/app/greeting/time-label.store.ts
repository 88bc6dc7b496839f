import { createAction, createFeature, createReducer, on, props } from '@ngrx/store';

export const setTimeLabel = createAction('[timeLabel] Set', props<{ label: string }>());

export const timeLabelFeature = createFeature({
  name: 'timeLabel',
  reducer: createReducer(
    { timeLabel: undefined as string | undefined },
    on(setTimeLabel, (state, { label }) => ({ ...state, timeLabel: label })),
  ),
});
