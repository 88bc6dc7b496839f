export * from './theme';
export * from './theme.directive';
export * from './theme.module';
export * from './theme.service';
export * from './themes';
export * from './type-names';
export * from './typography.service';
