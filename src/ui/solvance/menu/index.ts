export * from './menu-parts.component';
export * from './menu.component';
export * from './menu.module';
