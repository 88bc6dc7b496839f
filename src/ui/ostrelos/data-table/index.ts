export * from './cell.directive';
export * from './column-def.directive';
export * from './data-table.component';
export * from './data-table.module';
export * from './row.component';
export * from './table-data-source';
