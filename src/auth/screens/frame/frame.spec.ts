/*
 * Checks where going back leads and which help addresses the container shows. The tests of the way
 * back run twice, with the page's button and with the phone's, because both must end alike. The
 * table's cases fix the router's address and compare the one thing that happened: an event, an
 * action or a navigation.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of, Subject } from 'rxjs';
import { AuthFacade, SUPPORT_EMAIL_SERVICE } from '~/auth/core';
import { draw } from '~/testing';
import { pressPhoneBack } from '~/testing/device';
import { jwt } from '~/testing/sign-in';
import { signInScreens } from '~/testing/sign-in-screens';
import { SolvanceAuthContainerComponent } from './auth-container.component';
import { SolvanceAuthSharedModule } from './shared.module';

beforeEach(() => TestBed.configureTestingModule({ imports: [SolvanceAuthSharedModule] }));

const backButton = '.auth-container__navigation__button';

describe.each<[string, (host: HTMLElement) => void]>([
  ['the way back', host => host.querySelector<HTMLElement>(backButton)?.click()],
  ["the phone's way back", pressPhoneBack],
])('%s', (_, press) => {
  // The columns are the inputs, whether the member is signed in, the current route and the
  // outcome: an array is what navigate received, a string is an action type or the word back.
  it.each([
    ['leads to the login page', {}, false, '/osso/forgot-password', ['']],
    ['leads where the screen says', { goBackOverride: '/elsewhere' }, false, '/osso/forgot-password', ['/elsewhere']],
    ['signs out who has yet to enter a code', {}, true, '/mfa/contact-method', '[Authentication] Log out'],
    ['leads signed-in members on from other screens', {}, true, '/osso/lockout', ['']],
    ['is left to the screen', { stepBack: true }, true, '/mfa/contact-method', 'back'],
  ])('%s', (_, inputs, signedIn, url, expected) => {
    const { newTypes } = signInScreens();
    const router = TestBed.inject(Router);
    const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(true);
    vi.spyOn(router, 'url', 'get').mockReturnValue(url);
    if (signedIn) TestBed.inject(AuthFacade).successfulLogin({ token: jwt() });
    const { host, component } = draw(SolvanceAuthContainerComponent, inputs);
    let outcome: unknown;
    component.goBack.subscribe(() => (outcome = 'back'));
    // Signing in and drawing may cause actions or navigation themselves, so both records are
    // emptied just before the press.
    newTypes();
    navigate.mockClear();

    press(host);
    // An emitted event counts first, then the first new action, then the last navigation.
    outcome ??= newTypes()[0] ?? navigate.mock.lastCall?.[0];
    expect(outcome).toEqual(expected);
  });

  it('can be missing', () => {
    const { newTypes } = signInScreens();
    // With stepBack set, a press that got through would emit goBack and be noticed.
    const { host, component } = draw(SolvanceAuthContainerComponent, { goBackButton: false, stepBack: true });
    const goBack = vi.spyOn(component.goBack, 'emit');
    newTypes();
    press(host);
    expect([goBack.mock.calls, newTypes()]).toEqual([[], []]);
  });
});

it("shows the member's own address for help once it is known, the app's until then, and no line without one", () => {
  const mfaSupportEmail$ = new Subject<string>();
  signInScreens({}, [{ provide: SUPPORT_EMAIL_SERVICE, useValue: { mfaSupportEmail$, ossoSupportEmail$: of('') } }]);
  const { host, show } = draw(SolvanceAuthContainerComponent, { showMfaSupport: true, showOssoSupport: true });
  const addresses = () => [...host.querySelectorAll('.auth-container__support .auth-link')].map(link => link.textContent);
  // The subject has yet to emit, so the configured address shows; the empty address for osso
  // counts as none, and its line is missing.
  expect(addresses()).toEqual(['codes@ostrel.example']);
  mfaSupportEmail$.next('help@acme.example');
  show();
  expect(addresses()).toEqual(['help@acme.example']);
});
