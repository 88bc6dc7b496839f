import type { Page } from '@playwright/test';
import { type Backend, expect, logIn, test } from './fixtures';

async function askForLink(page: Page, email: string): Promise<void> {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Log In' }).click();
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await page.waitForURL('**/osso/forgot-password');
  await page.getByLabel('Email').last().fill(email);
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('We just sent you an email')).toBeVisible();
  // So that screen readers tell of it.
  await expect(page.getByRole('heading', { name: 'Forgot your password?' })).toBeFocused();
}

async function openLink(page: Page, backend: Backend): Promise<void> {
  await page.goto((await backend.outbox()).at(-1)?.link ?? '');
  await expect(page.getByText('Reset Password', { exact: true })).toBeVisible();
}

async function choose(page: Page, password: string): Promise<void> {
  await page.getByLabel('Password', { exact: true }).first().fill(password);
  await page.getByLabel('Confirm Password', { exact: true }).first().fill(password);
  await page.getByRole('button', { name: 'Continue' }).click();
}

test('gives a forgetful member a new password, after each refusal another try', async ({ page, backend }) => {
  await askForLink(page, 'member@acme.example');
  await openLink(page, backend);

  const password = page.getByLabel('Password', { exact: true }).first();
  const rules = page.getByText(/^\s*Must (be|include) at least/);
  const height = (): Promise<number> => password.evaluate(field => field.closest('form')!.offsetHeight);
  const before = await height();
  for (const [typed, rule] of [
    ['abc', 'Must be at least 8 characters long.'],
    ['abcdefgh', 'Must include at least one numeric (0-9) character.'],
    ['abcdefg1', 'Must include at least one punctuation mark, symbol, or alternate case.'],
  ]) {
    await password.fill(typed);
    await password.blur();
    await expect(rules).toHaveText([rule]);
    expect(await height(), 'a message moves the page').toBe(before);
  }

  await choose(page, 'Abcdef1!');
  await expect(page.getByText('The given password does not meet password policy rules.')).toBeVisible();
  await page.getByRole('button', { name: 'Try Again' }).click();
  for (const [message, reason] of [
    ['RESET_PASSWORD_LINK_EXPIRED', 'The Reset Password Link has expired.'],
    ['INVALID_RESET_PASSWORD_ID', 'This Reset Password Link is invalid.'],
    ['CONFIRM_PASSWORD_NOT_EQUAL', 'Passwords do not match.'],
    ['Internal server error', 'Internal Server Error.'],
  ]) {
    await backend.answer({ path: '/osso/password/reset', status: 400, body: { message } });
    await choose(page, 'Newpass1!');
    await expect(page.getByText(`We could not reset your password at this time. ${reason}`)).toBeVisible();
    await page.getByRole('button', { name: 'Try Again' }).click();
  }
  await choose(page, 'Newpass1!');
  await expect(page.getByText('your new password has been set')).toBeVisible();
  await page.getByRole('button', { name: 'Log In' }).click();
  await expect(page.getByRole('tab', { name: 'Log In' })).toHaveAttribute('aria-selected', 'true');
  await logIn(page, 'member@acme.example', 'Newpass1!');
  await expect(page).toHaveURL(/\/page\/dashboard$/);
});

test('tells nobody which addresses have an account', async ({ page, backend }) => {
  await askForLink(page, 'nobody@acme.example');
  expect(await backend.outbox()).toEqual([]);
});

test('renews an expired password by the link that the sign-in mails', async ({ page, backend }) => {
  await logIn(page, 'expired@acme.example');
  await expect(page.getByText('Your password has expired and must be changed.')).toBeVisible();
  await openLink(page, backend);
  await choose(page, 'Newpass1!');
  await expect(page.getByText('your new password has been set')).toBeVisible();
  await logIn(page, 'expired@acme.example', 'Newpass1!');
  await expect(page).toHaveURL(/\/page\/dashboard$|\/documents-acceptance$|\/mfa\//);
});

for (const { path, open, text } of [
  {
    path: '/osso/password/expired/sendmail',
    open: (page: Page) => logIn(page, 'expired@acme.example'),
    text: 'Your password has expired and must be changed.',
  },
  {
    path: '/osso/password/validate-reset-password-id',
    open: (page: Page) => page.goto('/osso/reset-password-verify?VerificationID=guessed'),
    text: 'This Reset Password Link is invalid.',
  },
  {
    path: '/osso/registration/complete',
    open: (page: Page) => page.goto('/osso/registration/verify?VerificationID=guessed'),
    text: 'Log In',
  },
]) {
  test(`covers the page until there is something to see, however late ${path} answers`, async ({ page, backend }) => {
    await backend.answer({ path, delayMs: 4000 });
    await open(page);
    await expect.poll(async () => (await backend.requests()).some(request => request.path === path)).toBe(true);
    await page.waitForTimeout(1500);
    const loader = page.locator('ion-loading');
    await expect(loader).toBeVisible({ timeout: 100 });
    await expect(page.getByText(text).first()).toBeVisible();
    await expect(loader).toHaveCount(0);
  });
}

for (const { id, text } of [
  { id: 'expired', text: 'This Reset Password Link has expired.' },
  { id: 'broken', text: 'We were unable to process your request' },
  { id: 'guessed', text: 'This Reset Password Link is invalid.' },
]) {
  test(`says what is wrong with the ${id} link of a mail, which is no page to come back to`, async ({ page }) => {
    await page.goto('/');
    await page.goto(`/osso/reset-password-verify?VerificationID=${id}`);
    await expect(page.getByText(text)).toBeVisible();
    await expect(page).toHaveURL('/');
    await page.goBack();
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  });
}
