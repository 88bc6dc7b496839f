export * from './user-avatar.component';
export * from './user-avatar.module';
