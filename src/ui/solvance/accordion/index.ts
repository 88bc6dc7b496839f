export * from './accordion-item-header.component';
export * from './accordion-item.component';
export * from './accordion-parts.directive';
export * from './accordion.component';
export * from './accordion.module';
