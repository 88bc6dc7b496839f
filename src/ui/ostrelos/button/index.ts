export * from './button-group.component';
export * from './button.component';
export * from './button.module';
export * from './fab-button.component';
export * from './icon-button.component';
