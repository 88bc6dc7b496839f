export * from './radio-button.component';
export * from './radio-group.component';
export * from './radio.module';
