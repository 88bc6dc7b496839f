/*
 * Drives the account pages in a browser against a back end that the fixtures supply: personal
 * details, language, company and signing out. Each test signs in first. Where a test needs a
 * failure, `backend.answer` replaces the next matching answer, so that a first try fails and the
 * same step repeated gets the usual answer. Such an answer has to be set before the step that
 * sends the request. The checks look at what the page shows and, in places, at the address, the
 * request log or the browser's storage.
 */
import type { Page } from '@playwright/test';
import { back, expect, front, hold, open, signIn, tapMain, test, type Backend } from './fixtures';

/**
 * Waits for the dashboard before going on, since the redirect after signing in could otherwise
 * override the jump to `path`. Without `user`, `signIn` falls back on its own choice of member.
 * The last check catches a page that sends the member elsewhere.
 */
async function openAccount(page: Page, backend: Backend, path = '/account', user?: string): Promise<void> {
  await signIn(page, backend, user);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, path);
  await expect(page).toHaveURL(new RegExp(`${path}$`));
}

/**
 * The exact name keeps longer labels that contain it from matching. Buttons of a dialog are looked
 * up from `page` instead, as in the test of signing out.
 */
const press = (page: Page, name: string) => front(page).getByRole('button', { name, exact: true }).click();

async function tryCode(page: Page, code: string): Promise<void> {
  await front(page).getByLabel('Company code').fill(code);
  await press(page, 'Verify');
}

test('changes the address, and keeps what was typed when the back end refuses it', async ({ page, backend }) => {
  await openAccount(page, backend);
  await front(page).getByRole('link', { name: 'Ann Lee' }).click();
  await expect(front(page).getByLabel('First name')).toBeDisabled();
  await front(page).getByLabel('Address', { exact: true }).fill('12 Elm Road');
  // A letter makes the ZIP code invalid and blocks Save. Spaces around the digits do not: ' 10040
  // ' is accepted below and comes back as '10040' after saving.
  await front(page).getByLabel('ZIP code').fill('1004x');
  await expect(front(page).getByRole('button', { name: 'Save' })).toBeDisabled();
  await front(page).getByLabel('ZIP code').fill(' 10040 ');

  // Strikes the first save alone. The form must stay open with its text, so that the second press
  // can send it without any retyping.
  await backend.answer({ method: 'PATCH', path: '/person-profile/update/metadata', status: 500 });
  await press(page, 'Save');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await expect(front(page).getByLabel('Address', { exact: true })).toHaveValue('12 Elm Road');

  await press(page, 'Save');
  await expect(page.getByText('Your information has been saved.')).toBeVisible();
  await expect(page).toHaveURL(/account$/);
  // Opened anew, the form has to show what was stored. The date of birth, which nobody touched,
  // must have survived the save.
  await front(page).getByRole('link', { name: 'Ann Lee' }).click();
  await expect(front(page).getByLabel('Address', { exact: true })).toHaveValue('12 Elm Road');
  await expect(front(page).getByLabel('ZIP code')).toHaveValue('10040');
  await expect(front(page).getByRole('button', { name: 'Date of birth 04/12/1986' })).toBeVisible();
});

test('keeps the details open that a member has come back to before an earlier save is answered', async ({ page, backend }) => {
  await openAccount(page, backend);
  const city = front(page).getByLabel('City');
  await front(page).getByRole('link', { name: 'Ann Lee' }).click();
  await city.fill('Boston');
  // Keeps the save unanswered until `answer()` is called, so that the member can leave, reopen the
  // form and type 'Chicago' while 'Boston' is still on its way.
  const answer = await hold(page, '**/person-profile/update/metadata');
  await press(page, 'Save');
  await page.goBack();
  await front(page).getByRole('link', { name: 'Ann Lee' }).click();
  await city.fill('Chicago');
  answer();
  await expect(page.getByText('Your information has been saved.')).toBeVisible();
  // Waiting until the message has gone gives a late navigation time to happen. Had the answer
  // closed or refilled the reopened form, the field would no longer hold 'Chicago'.
  await expect(page.getByText('Your information has been saved.')).toHaveCount(0);
  await expect(city).toHaveValue('Chicago');
});

test('speaks another language everywhere as soon as the member picks it', async ({ page, backend }) => {
  await openAccount(page, backend);
  await front(page).getByRole('link', { name: 'Language' }).click();
  // The first press fails, and the error still comes in English. The second press gets the texts,
  // and the page changes at once.
  await backend.answer({ path: '/localization/de', status: 500 });
  await press(page, 'Deutsch');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await press(page, 'Deutsch');
  await expect(front(page).getByRole('heading', { name: 'Sprache auswählen' })).toBeVisible();
  await expect(front(page).getByRole('button', { name: 'Deutsch' })).toHaveAttribute('aria-current', 'true');
  await tapMain(page, 'Fertig');
  await expect(front(page).getByRole('link', { name: 'Hilfe und Unterstützung' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Übersicht' })).toBeVisible();
  await back(page);
  await expect(front(page)).toContainText('Medikamente');

  // A second sign-in must keep the chosen language and not fall back to English.
  await signIn(page, backend);
  await expect(front(page)).toContainText('Medikamente');
});

test('moves to another company, with its colours and its pages', async ({ page, backend }) => {
  await openAccount(page, backend);
  await front(page).getByRole('link', { name: 'Acme Retail' }).click();
  await expect(front(page).getByLabel('Company code')).toHaveValue('ACME');
  await front(page).getByRole('link', { name: 'Change company' }).click();
  await tryCode(page, 'NOWHERE');
  await expect(page.getByText('We don’t know this company code.')).toBeVisible();
  // Spaces around the code do no harm: the field shows 'CUSTOM' afterwards.
  await tryCode(page, ' CUSTOM ');
  await expect(page.getByText('Your company has been changed.')).toBeVisible();

  // The `$` matters, since `/account/company-change` contains `company` too but does not end with
  // it.
  await expect(page).toHaveURL(/company$/);
  await expect(front(page).getByLabel('Company code')).toHaveValue('CUSTOM');
  await expect(front(page).getByRole('img', { name: 'Custom Works' })).toBeVisible();
  await expect(front(page).getByText('Change company')).toHaveCSS('color', 'rgb(39, 93, 56)');
  // Two steps back lead past the account page, so the form for changing the company must not
  // remain in the history.
  await page.goBack();
  await page.goBack();
  await expect(front(page)).toContainText('New in the canteen');
});

test('lets nobody into a company that refuses them', async ({ page, backend }) => {
  await openAccount(page, backend, '/account/company-change', 'blocked@acme.example');
  // Turns down the first try because of the domain, and the form stays open with its code. The
  // second try gets the back end's usual answer and ends on the page for invalid accounts.
  await backend.answer({ path: '/proxy/plugin/blacklist/is-allowed-domain', body: false });
  await tryCode(page, 'CUSTOM');
  await expect(page.getByText('Your email address does not belong to this company.')).toBeVisible();
  await expect(front(page).getByLabel('Company code')).toHaveValue('CUSTOM');

  await tryCode(page, 'CUSTOM');
  await expect(page).toHaveURL(/invalid-account;email=blocked@acme\.example;registration=false;companyCode=CUSTOM$/);
  await expect(front(page)).toContainText('help@custom.example');
  // Neither try may get as far as requesting the change, so the log must hold no such request.
  expect((await backend.requests()).filter(({ path }) => path === '/proxy/company/change')).toEqual([]);
});

test('offers no change to a member whose company is fixed, nor opens its page', async ({ page, backend }) => {
  // Set before signing in, since it is meant for the second-factor lookup on the way to the
  // dashboard.
  await backend.answer({ path: '/mfa/user-info', body: { __bypass: true } });
  await signIn(page, backend, 'mfa@acme.example');
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/account/company-change');
  await expect(page).toHaveURL(/account\/company$/);
  await expect(front(page).getByLabel('Company code')).toHaveValue('ACME');
  await expect(front(page).getByRole('link', { name: 'Change company' })).toHaveCount(0);
});

test('leaves nothing of the member behind after signing out', async ({ page, backend }) => {
  await openAccount(page, backend);
  await press(page, 'Log out');
  await page.getByRole('button', { name: 'Never mind' }).click();
  // The dialog must be gone before 'Log out' is pressed again, or it could still cover the button.
  await expect(page.getByRole('button', { name: 'Never mind' })).toHaveCount(0);
  await expect(front(page)).toContainText('Ann Lee');

  await press(page, 'Log out');
  await page.locator('ion-modal').getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  // Looks at the whole body rather than the front page, so that a page left behind in the document
  // would be found as well.
  await expect(page.locator('body')).not.toContainText(/Ann|Acme|Metformin/);
  const stored = () => page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  // Base64 of JSON that begins with `{"a`, as the head of a session token does, starts with `eyJ`,
  // so this finds a token under any key. It polls because the storage may be emptied a moment
  // after the sign-in page appears.
  await expect.poll(stored).not.toMatch(/Ann|member@acme|Metformin|eyJ/);
  await open(page, '/account');
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
});
