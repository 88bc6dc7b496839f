export * from './config';
export * from './solvance-auth.module';

// Pages of the app's own routes, which load when they open.
export const loadLoginPage = () => import('./login/login-page.module').then(({ LoginPageModule }) => LoginPageModule);
export const loadInvalidAccountPage = () =>
  import('./invalid-account/invalid-account.module').then(({ InvalidAccountModule }) => InvalidAccountModule);
export { RegistrationServiceModule } from './registration/registration.service';

/** For a lazy route: the app's registration pages. */
export const loadRegistrationPagesModule = () =>
  import('./registration/pages').then(({ RegistrationPagesModule }) => RegistrationPagesModule);
