export * from './tree-table-parts.directive';
export * from './tree-table.component';
export * from './tree-table.module';
export * from './tree-table.types';
