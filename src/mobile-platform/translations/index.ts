export * from './i18n.facade';
export * from './i18n.module';
export * from './i18n.pipe';
export * from './i18n.service';
export { GENERAL_TRANSLATIONS, I18nActions, type Language, type LanguagePack } from './i18n.store';
export * from './json-locator';
