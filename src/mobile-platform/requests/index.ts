export * from './request-state';
export { SessionEffects, type Ask, type Trigger } from './session.effects';
