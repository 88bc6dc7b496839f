/*
 * Offers the languages of the app by code and title, and holds the texts of both under the same
 * codes. German is put together from its general texts and its layout texts.
 */
import { de } from './de';
import { en } from './en';
import { germanLayouts } from './layouts.de';

export const languages = [
  { code: 'en', title: 'English' },
  { code: 'de', title: 'Deutsch' },
];

/**
 * The keys must match the codes in `languages`. The German spread is shallow: if `de` and
 * `germanLayouts` had an outer key in common, the whole group from `germanLayouts` would win.
 */
export const languagePacks = new Map<string, Record<string, Record<string, string>>>([
  ['en', en],
  ['de', { ...de, ...germanLayouts }],
]);
