import type { Provider } from '@angular/core';
import { mergeAuthConfig, type ProvidedAuthConfig } from '~/auth/core';
import { SolvanceAuthModule } from '~/auth/screens';
import { signInLibrary, TEST_CONFIG } from './sign-in';

/** The sign-in library as the sign-in screens set it up. */
export function signInScreens(change: ProvidedAuthConfig = {}, providers: Provider[] = []) {
  const { providers: settings = [] } = SolvanceAuthModule.forRoot(mergeAuthConfig(TEST_CONFIG, change));
  return signInLibrary({}, [settings, ...providers]);
}
