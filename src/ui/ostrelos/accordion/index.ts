export * from './accordion-parts.directive';
export * from './accordion.component';
export * from './accordion.module';
