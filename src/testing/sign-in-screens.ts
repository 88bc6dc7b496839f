import type { Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { mergeAuthConfig, MODAL_SERVICE, type ProvidedAuthConfig, TOAST_MANAGER_SERVICE } from '~/auth/core';
import { SolvanceAuthModule } from '~/auth/screens';
import { SolvanceAuthModalService } from '~/auth/screens/dialogs';
import { AuthToastManager } from '~/auth/toasts';
import { OstrelOSModule } from '~/ui/ostrelos';
import { SolvanceModule } from '~/ui/solvance';
import { signInLibrary, TEST_CONFIG } from './sign-in';

/** The app loads these services only when they are needed; tests have them at once. */
const atOnce: Provider[] = [
  { provide: MODAL_SERVICE, useExisting: SolvanceAuthModalService },
  { provide: TOAST_MANAGER_SERVICE, useExisting: AuthToastManager },
];

/** The sign-in library as the sign-in screens set it up, with their dialogs. */
export function signInScreens(change: ProvidedAuthConfig = {}, providers: Provider[] = []) {
  const screens = SolvanceAuthModule.forRoot(mergeAuthConfig(TEST_CONFIG, change));
  TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot(), SolvanceModule.forRoot(), screens] });
  return signInLibrary({}, [screens.providers ?? [], atOnce, ...providers]);
}
