/*
 * Tests the card around the sign-in pages and the fields inside it by rendering them and looking
 * at the resulting document. The first group clicks Cancel and Back in turn and compares where
 * each leads; the other tests cover the form style, which is fixed when a card opens, and the link
 * between a label, its input and its error message.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { AuthFacade } from '~/auth/core';
import { KvrConfigService } from '~/ui/ostrelos';
import { draw, render } from '~/testing';
import { olderSignInScreens } from '~/testing/older-sign-in-screens';
import { jwt } from '~/testing/sign-in';
import { AuthContainerComponent } from './auth-container.component';
import { OstrelAuthSharedModule } from './shared.module';

const cancel = '.auth-c-container__footer--cancel';
const back = '.auth-c-container__header--back';

// Runs the whole table once for each button, as both must lead to the same place.
describe.each([cancel, back])('%s', button => {
  // The columns are the title, the inputs of the card, whether someone is signed in, the current
  // address and the outcome. A list as outcome stands for the commands given to the router, a
  // string for the type of a dispatched action.
  it.each([
    ['leads to the login page', {}, false, '/osso/forgot-password', ['']],
    ['leads where the page says', { goBackOverride: '/elsewhere' }, false, '/osso/forgot-password', ['/elsewhere']],
    ['takes an empty address for none', { goBackOverride: '' }, false, '/osso/forgot-password', ['']],
    ['signs out who has yet to enter a code', { goBackOverride: '/x' }, true, '/mfa/contact-method', '[Authentication] Log out'],
    ['keeps others signed in', {}, true, '/osso/user-profile', ['']],
    ['leads on before the sign-in is known', {}, undefined, '/mfa/contact-method', ['']],
    ['signs nobody out at the parent address', {}, true, '/mfa', ['']],
  ])('%s', (_, inputs, signedIn, url, expected) => {
    const { newTypes } = olderSignInScreens();
    const router = TestBed.inject(Router);
    const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(true);
    // Sets the address without a navigation, as the card compares its beginning with `/mfa/`. That
    // is why `/mfa` alone signs nobody out.
    vi.spyOn(router, 'url', 'get').mockReturnValue(url);
    if (signedIn) TestBed.inject(AuthFacade).successfulLogin({ token: jwt() });
    const { host } = draw(AuthContainerComponent, { goBackButton: true, ...inputs });
    // Forgets what the login and the first drawing caused, so that only the click counts.
    newTypes();
    navigate.mockClear();

    host.querySelector<HTMLElement>(button)!.click();
    // A dispatched action takes precedence; the router's last call is looked at only if there was
    // none.
    expect(newTypes()[0] ?? navigate.mock.lastCall?.[0]).toEqual(expected);
  });
});

it('keeps the look that it had when it opened', () => {
  olderSignInScreens();
  const first = draw(AuthContainerComponent);
  TestBed.inject(KvrConfigService).setFormV2(true);
  first.show({ hideCancelButton: true });
  const second = draw(AuthContainerComponent);
  const isFirstLook = ({ host }: typeof first) => !!host.querySelector('.auth-c-container--v1-forms');
  expect([isFirstLook(first), isFirstLook(second)]).toEqual([true, false]);
  // The Cancel button missing from the first card proves that it was drawn again after the switch,
  // and still kept its look.
  expect([first, second].map(({ host }) => !!host.querySelector(cancel))).toEqual([false, true]);
});

it('says beside the label what is wrong, once the field was touched', () => {
  const code = new FormControl('', Validators.required);
  const { host, show } = render(
    '<ostrel-auth-field label="Code" error="Input Required"><input class="auth-c-container--input" [formControl]="code" /></ostrel-auth-field>',
    { code },
    { imports: [OstrelAuthSharedModule, ReactiveFormsModule] },
  );
  const label = host.querySelector('label')!;
  // The style sheet draws the message from an attribute of the label, so it is found in the
  // computed style and not in the text.
  const error = () => getComputedStyle(label, '::after').content;
  expect([label.control, error()]).toEqual([host.querySelector('input'), 'none']);
  code.markAsTouched();
  show();
  expect(error()).toBe('"Input Required"');
});
