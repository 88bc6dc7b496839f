export * from './header-parts.component';
export * from './header.component';
export * from './header.module';
