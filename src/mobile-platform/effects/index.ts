export * from './choices';
export * from './feature.effects';
export * from './request-state';
export { SessionEffects, type Ask } from './session.effects';
