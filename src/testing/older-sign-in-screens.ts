import { TestBed } from '@angular/core/testing';
import { OstrelAuthModule } from '~/auth/older-screens';
import { OstrelOSModule } from '~/ui/ostrelos';
import { signInLibrary } from './sign-in';

/** The sign-in library as the older sign-in screens set it up, with their dialogs. */
export function olderSignInScreens(...settings: Parameters<typeof signInLibrary>) {
  TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot(), OstrelAuthModule] });
  return signInLibrary(...settings);
}
