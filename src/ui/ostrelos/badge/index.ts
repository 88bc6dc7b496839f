export * from './badge.component';
export * from './badge.module';
export * from './social-badge.component';
