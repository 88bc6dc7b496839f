export * from './breadcrumb.service';
