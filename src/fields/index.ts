export * from './choice-field';
export * from './date-field';
export * from './fields.module';
export * from './fill-pristine';
export * from './picker-field';
export * from './wheel-picker';
