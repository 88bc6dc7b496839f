export * from './slide-toggle.component';
export * from './slide-toggle.module';
