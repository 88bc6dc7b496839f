export * from './header-group.component';
export * from './select-all.component';
export * from './table-base.directive';
export * from './table-parts.directive';
export * from './table-td.component';
export * from './table.component';
export * from './table.module';
export * from './table.types';
