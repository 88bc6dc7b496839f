export * from './side-nav-parts.component';
export * from './side-nav.component';
export * from './side-nav.module';
