export * from './button';
export * from './effects';
export * from './foundation';
export * from './icon';
export * from './input';
export * from './ostrelos.module';
export * from './side-scroller';
