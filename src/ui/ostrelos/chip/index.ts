export * from './chip-manager.component';
export * from './chip-manager.module';
export * from './chip.component';
export * from './chip.module';
