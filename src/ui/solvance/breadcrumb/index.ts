export * from './breadcrumb.component';
export * from './breadcrumb.module';
