import { en } from './en';

export const languages = [{ code: 'en', title: 'English' }];

export const languagePacks = new Map<string, Record<string, Record<string, string>>>([['en', en]]);
