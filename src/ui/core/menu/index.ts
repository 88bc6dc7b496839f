export * from './menu-parts.directive';
export * from './menu.directive';
