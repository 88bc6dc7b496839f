export * from './multiline-button.component';
export * from './multiline-button.module';
