export * from './request-state';
export * from './session.effects';
