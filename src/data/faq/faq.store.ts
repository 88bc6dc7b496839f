import { createAction, createFeature, createReducer, on, props } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '~/mobile-platform';

/** A question that members often have, with its answer. */
export interface FaqItem {
  title: string;
  answer: string;
  category: FaqCategory;
}

export interface FaqCategory {
  _id: string;
  name: string;
}

export const FaqActions = {
  load: createAction('[FAQ] Load FAQ'),
  loadSuccess: createAction('[FAQ] Load Faqs Success', props<{ payload: FaqItem[] }>()),
  loadFailed: createAction('[FAQ] Load Faqs Failed', props<{ error: unknown }>()),
  reset: createAction('[FAQ] FAQ reset data'),
};

interface FaqState extends RequestState {
  faq: FaqItem[];
}

const initial: FaqState = { ...idle, faq: [] };

export const faqFeature = createFeature({
  name: 'faq',
  reducer: createReducer(
    initial,
    on(FaqActions.load, asked),
    on(FaqActions.loadSuccess, (state, { payload }) => ({ ...state, isLoading: false, faq: payload })),
    on(FaqActions.loadFailed, refused),
    on(FaqActions.reset, () => initial),
  ),
});
