export * from './aside.component';
export * from './aside.module';
