export * from './app-bar.component';
export * from './app-bar.module';
