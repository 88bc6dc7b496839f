export * from './sort.pipe';
export * from './table-body.component';
export * from './table-header-cell.component';
export * from './table-header.component';
export * from './table-row.component';
export * from './table.component';
export * from './table.module';
