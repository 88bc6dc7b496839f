export * from './breadcrumb-nav.component';
export * from './breadcrumb.component';
export * from './breadcrumb.module';
export * from './breadcrumb.service';
