import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AuthenticationActions, type AuthModalService, MODAL_SERVICE, OssoActions, type ProvidedAuthConfig } from '~/auth/core';
import { draw } from '~/testing';
import { olderSignInScreens } from '~/testing/older-sign-in-screens';
import { jwt } from '~/testing/sign-in';
import { userOf } from '~/testing/user';
import { OstrelOssoModule } from '../ostrel-osso.module';
import { OssoUserProfileComponent } from './user-profile.component';

beforeEach(() => TestBed.configureTestingModule({ imports: [OstrelOssoModule] }));

const ada = { firstName: 'Ada', lastName: 'Lovelace', countryCode: 'DE', languageCode: 'de-DE', username: 'ada@acme.example' };
const answers = {
  '/osso/profile': ada,
  '/Country/key-values': [{ key: 'DE', value: 'Germany' }],
  '/Language/key-values': [{ key: 'de-DE', value: 'German (Germany)' }],
};

function open(config: ProvidedAuthConfig = {}, isFederatedOrWhitelisted = false) {
  const dialogs = { openUpdateContactsModal: vi.fn() } satisfies AuthModalService;
  const library = olderSignInScreens(config, [{ provide: MODAL_SERVICE, useValue: dialogs }]);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  library.store.dispatch(OssoActions.getProfileSuccess({ ...ada, firstName: 'Bob', username: 'bob@acme.example' }));
  library.store.dispatch(AuthenticationActions.loginSuccess({ token: jwt() }));
  library.store.dispatch(AuthenticationActions.checkSessionSuccess({ isFederatedOrWhitelisted }));
  const screen = draw(OssoUserProfileComponent);
  return {
    ...library,
    ...screen,
    ...userOf(screen),
    navigate,
    dialogs,
    value: (name: string) =>
      [...screen.host.querySelectorAll('dt')].find(term => term.textContent === name)!.nextElementSibling!.textContent,
    respond(path: keyof typeof answers) {
      library.answer(path, answers[path]);
      screen.show();
    },
  };
}

it.each([[Object.keys(answers)], [Object.keys(answers).reverse()]])(
  'names country and language, in whatever order come %j',
  order => {
    const screen = open();
    for (const path of order) screen.respond(path as keyof typeof answers);
    expect(['First Name', 'Country', 'Language', 'Email Address', 'Password'].map(screen.value)).toEqual([
      'Ada',
      'Germany',
      'German (Germany)',
      'ada@acme.example',
      '*********',
    ]);
    // On the next visit the profile is known already.
    expect(draw(OssoUserProfileComponent).host.textContent).toContain('Lovelace');
  },
);

it('mails a link for a new password to the member, and to nobody whom the page showed before', () => {
  const screen = open();
  expect([screen.value('First Name'), screen.canPress('Reset Password')]).toEqual(['', false]);
  screen.respond('/osso/profile');
  screen.press('Reset Password');
  expect(screen.answer('/osso/password/sendmail', {}).body).toEqual({ username: 'ada@acme.example' });
  screen.press('Continue');
  expect(screen.navigate).toHaveBeenCalledExactlyOnceWith(['/']);
});

it.each([
  ['offers further contacts', {}, false, true],
  ['offers none without a second factor', { mfa: { bypassMfa: true } }, false, false],
  ['offers none to who signs in elsewhere', {}, true, false],
])('%s', (_, config, isFederated, offered) => {
  const screen = open(config, isFederated);
  expect(screen.text().includes('Security Information')).toBe(offered);
  if (!offered) return;
  screen.host.querySelector<HTMLElement>('.auth-c-container__content--user_profile--button')!.click();
  expect(screen.dialogs.openUpdateContactsModal).toHaveBeenCalledOnce();
});
