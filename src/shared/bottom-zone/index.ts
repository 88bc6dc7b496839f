export * from './bottom-zone.component';
export * from './bottom-zone.module';
