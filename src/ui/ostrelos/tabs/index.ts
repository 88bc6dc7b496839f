export * from './side-tab-group.component';
export * from './tab-group.component';
export * from './tab.component';
export * from './tabs.module';
