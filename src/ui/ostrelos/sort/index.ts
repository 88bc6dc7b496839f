export * from './column-def';
export * from './sort-header.component';
export * from './sort.directive';
export * from './sort.module';
