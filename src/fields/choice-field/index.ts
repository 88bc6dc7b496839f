export * from './choice-field.component';
