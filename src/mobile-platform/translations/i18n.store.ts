/*
 * Keeps one language pack at a time, with its code and the list of languages to choose from.
 * Loading either goes through the asked step, and ends in a success that stores the data or in a
 * failure that goes through refused. Pack and list share one request state, so isLoading does not
 * tell which of them is under way.
 */
import { createAction, createFeature, createReducer, on, props } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '../requests/request-state';

/** Texts by group and key. Groups are named after the screens that show them. */
export type LanguagePack = Record<string, Record<string, string | undefined> | undefined>;

/** The group that holds the texts which screens share. */
export const GENERAL_TRANSLATIONS = 'general';

export interface Language {
  code: string;
  title: string;
}

/**
 * A loaded pack travels with its language, so that the reducer changes both in one step and they
 * always belong together.
 */
export const I18nActions = {
  load: createAction('[i18n] Load', props<{ language: string }>()),
  loadSuccess: createAction('[i18n] Load success', props<{ data: LanguagePack; language: string }>()),
  loadFailed: createAction('[i18n] Load failed', props<{ error: unknown }>()),
  loadList: createAction('[i18n select-language list] Load'),
  loadListSuccess: createAction('[i18n select-language list] Load Success', props<{ data: Language[] }>()),
  loadListFailed: createAction('[i18n select-language list] Load Failed', props<{ error: unknown }>()),
};

interface I18nState extends RequestState {
  /**
   * Replaced as a whole, never merged: keys that a new pack lacks are gone from here.
   */
  terms: LanguagePack;
  /** Code of the loaded pack. */
  language: string | undefined;
  availableLanguageList: Language[];
}

/**
 * A member must be listed even when undefined, since createFeature makes its selectors from the
 * keys of this object.
 */
const initial: I18nState = { ...idle, terms: {}, language: undefined, availableLanguageList: [] };

export const i18nFeature = createFeature({
  name: 'i18n',
  reducer: createReducer(
    initial,
    on(I18nActions.load, I18nActions.loadList, asked),
    on(I18nActions.loadSuccess, (state, { data, language }) => ({ ...state, isLoading: false, terms: data, language })),
    on(I18nActions.loadListSuccess, (state, { data }) => ({ ...state, isLoading: false, availableLanguageList: data })),
    on(I18nActions.loadFailed, I18nActions.loadListFailed, refused),
  ),
});
