export * from './chip.component';
export * from './chip.module';
