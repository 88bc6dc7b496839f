export * from './changes.service';
export * from './choices';
export * from './feature.effects';
export * from './open-pages.service';
export * from './record-form.actions';
export * from './trail.service';
