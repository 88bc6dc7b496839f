export * from './choices';
export * from './feature.effects';
export * from './record-form.actions';
export * from './trail.service';
