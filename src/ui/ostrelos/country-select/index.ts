export * from './country-select-option.component';
export * from './country-select.component';
export * from './country-select.module';
