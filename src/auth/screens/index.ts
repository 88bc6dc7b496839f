export * from './config';
export { LateDialogs } from './late';
export * from './login/login-page.module';
export { RegistrationServiceModule } from './registration/registration.service';
export * from './solvance-auth.module';

// Pages of the app's own routes, which load when they open.
export const loadInvalidAccountPage = () =>
  import('./invalid-account/invalid-account.module').then(({ InvalidAccountModule }) => InvalidAccountModule);
export const loadRegistrationPagesModule = () =>
  import('./registration/pages').then(({ RegistrationPagesModule }) => RegistrationPagesModule);
