import type { Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { mergeAuthConfig, type ProvidedAuthConfig } from '~/auth/core';
import { SolvanceAuthModule } from '~/auth/screens';
import { OstrelOSModule } from '~/ui/ostrelos';
import { SolvanceModule } from '~/ui/solvance';
import { signInLibrary, TEST_CONFIG } from './sign-in';

/** The sign-in library as the sign-in screens set it up, with their dialogs. */
export function signInScreens(change: ProvidedAuthConfig = {}, providers: Provider[] = []) {
  const screens = SolvanceAuthModule.forRoot(mergeAuthConfig(TEST_CONFIG, change));
  TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot(), SolvanceModule.forRoot(), screens] });
  return signInLibrary({}, [screens.providers ?? [], ...providers]);
}
