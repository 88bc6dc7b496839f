export * from './autocomplete-row';
export * from './autocomplete.component';
export * from './autocomplete.module';
