export * from './choice-field';
export * from './date-field';
export * from './fields.module';
export * from './fill-pristine';
export * from './picked-instant';
export * from './picker-field';
export * from './wheel-picker';
