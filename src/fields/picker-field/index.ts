export * from './picker-field.directive';
export * from './picker-field.module';
export * from './picker-frame.component';
