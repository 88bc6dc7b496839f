export * from './fitting-count';
export * from './tabs.directive';
