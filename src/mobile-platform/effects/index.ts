export * from './choices';
export * from './feature.effects';
export * from './record-form.actions';
export * from './request-state';
export * from './trail.service';
export { SessionEffects, type Ask, type Trigger } from './session.effects';
