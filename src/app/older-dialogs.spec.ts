import { TestBed } from '@angular/core/testing';
import { MODAL_SERVICE } from '~/auth/core';
import { signInLibrary } from '~/testing/sign-in';
import { OstrelOSModule } from '~/ui/ostrelos';
import { APP_ROUTES } from './app.routes';

it('opens dialogs of the older look on the login page, and takes them back', async () => {
  const login = APP_ROUTES.find(({ path }) => path === '');
  TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot()] });
  signInLibrary({}, login?.providers as never);
  const dialogs = TestBed.inject(MODAL_SERVICE);
  const shown = () => document.querySelector('.kvr-c-modal')?.textContent ?? '';

  dialogs.openLockoutModal?.({ incidentId: 'INC-1', supportUrl: '' });
  await expect.poll(shown).toContain('Back to Login');
  dialogs.closeAnyOpenModals?.();
  await expect.poll(shown).toBe('');
});
