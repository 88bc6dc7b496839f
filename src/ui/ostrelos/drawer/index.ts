export * from './drawer-container.component';
export * from './drawer.component';
export * from './drawer.module';
