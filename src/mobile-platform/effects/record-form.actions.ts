import { createActionGroup, props } from '@ngrx/store';

export const RecordFormActions = createActionGroup({
  source: 'Record form',
  events: {
    /** A form for a new record of a feature has opened. */
    'Opened for new': props<{ feature: string }>(),
  },
});
