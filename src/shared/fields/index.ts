export * from './choice-field.component';
export * from './fields.module';
export * from './wheel-picker.component';
export * from './wheel-picker.service';
