export * from './option.component';
export * from './select.component';
export * from './select.module';
