export * from './field-parts.component';
export * from './form-field.component';
export * from './form-field.module';
export * from './solvance-control';
