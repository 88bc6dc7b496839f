export * from './profile-api.service';
export * from './profile.facade';
export * from './profile.model';
export * from './profile.module';
export { PersonProfileActions } from './profile.store';
