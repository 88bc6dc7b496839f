/*
 * Checks against the real document that dialogs and toasts appear although their code loads late,
 * and that taking them back also works while an opening is still under way.
 */
import { TestBed } from '@angular/core/testing';
import { OstrelOSModule } from '~/ui/ostrelos';
import { SolvanceModule } from '~/ui/solvance';
import { signInLibrary } from '~/testing/sign-in';
import { LateAuthDialogs, LateAuthToasts } from './index';

/**
 * Lists dialogs before toasts, whichever came first, so the expected arrays have a fixed order.
 */
const shown = () =>
  ['[role=dialog]', 'auth-toast-content'].flatMap(kind =>
    [...document.querySelectorAll(kind)].map(({ textContent }) => textContent),
  );

it('shows dialogs and toasts once their code has come, and takes back what is no longer wanted by then', async () => {
  TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot(), SolvanceModule.forRoot()] });
  signInLibrary();
  const dialogs = TestBed.inject(LateAuthDialogs);
  const toasts = TestBed.inject(LateAuthToasts);

  dialogs.openLockoutModal({ incidentId: 'INC-1', supportUrl: '' });
  toasts.open({ message: 'Wrong code.' });
  await expect.poll(shown).toEqual([expect.stringContaining('Back to Login'), expect.stringContaining('Wrong code.')]);
  dialogs.closeAnyOpenModals();
  toasts.removeAll();
  await expect.poll(shown).toEqual([]);

  toasts.open({ message: 'Too late.' });
  toasts.removeAll();
  // Gives the withdrawn toast time to turn up after all; checked at once, the empty list would
  // prove nothing.
  await vi.dynamicImportSettled();
  expect(shown()).toEqual([]);
});
