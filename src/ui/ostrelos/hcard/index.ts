export * from './hcard.component';
export * from './hcard.module';
