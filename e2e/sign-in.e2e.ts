import type { Page } from '@playwright/test';
import { type Backend, enterCode, expect, logIn, open, signIn, test } from './fixtures';

const dashboard = /\/page\/dashboard$/;

async function chooseContact(page: Page, contact: string): Promise<void> {
  await page.getByRole('listbox').click();
  await page.getByRole('option', { name: contact }).click();
  await page.getByRole('button', { name: 'Send Code' }).click();
}

test('leads a member from the login page straight to the dashboard, and a wrong password back with a notice', async ({
  page,
}) => {
  await logIn(page, 'member@acme.example', 'guess');
  await expect(page.getByText('Invalid Username or password')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  await logIn(page, ' Member@ACME.example');
  await expect(page).toHaveURL(dashboard);
  await expect(page.getByText('Ann')).toBeVisible();
});

for (const { way, contact, message } of [
  { way: 'e-mail', contact: 'Email - mfa@acme.example', message: 'We sent a code to mfa@acme.example' },
  { way: 'phone', contact: 'Phone - 5550100199', message: 'We sent a code to 5550100199' },
]) {
  test(`asks for a code sent by ${way}, until the right one comes`, async ({ page, backend }) => {
    await logIn(page, 'mfa@acme.example');
    await chooseContact(page, contact);
    await expect(page.getByText(message)).toBeVisible();
    await enterCode(page, '111111');
    await expect(page.getByText('Verification code is incorrect')).toBeVisible();
    const [{ code }] = await backend.outbox();
    await enterCode(page, code ?? '');
    await expect(page).toHaveURL(dashboard);
  });
}

test('shows a locked-out member the reference for support, and the way back', async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  await enterCode(page, '000000');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('Your reference code: INC-1001');
  await expect(dialog.getByRole('link', { name: 'Contact Support' })).toHaveAttribute('href', /^mailto:.*INC-1001/);
  await dialog.getByRole('button', { name: 'Back to Login' }).click();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  await expect(dialog).toBeHidden();
});

test('sends the first code to a phone that the member has just entered, then shows the legal documents', async ({
  page,
  backend,
}) => {
  await logIn(page, 'new@acme.example');
  await expect(page.getByLabel('Email')).toHaveValue('new@acme.example');
  await page.getByRole('button', { name: 'Use a phone number instead.' }).click();
  const send = page.getByRole('button', { name: 'Send Code' });
  await page.getByLabel('Phone number').fill('+49 12');
  await expect(send).toBeDisabled();
  await page.getByLabel('Phone number').fill('+49 151 2345678');
  await send.click();
  await expect(page.getByText('We sent a code to 1512345678')).toBeVisible();
  const [{ to, code }] = await backend.outbox();
  expect(to).toBe('+491512345678');
  await enterCode(page, code ?? '');
  await expect(page).toHaveURL(/\/documents-acceptance$/);
});

for (const { user, address, text } of [
  { user: 'locked@acme.example', address: '/osso/lockout', text: 'Account Locked' },
  { user: 'expired@acme.example', address: '/osso/expired-password', text: 'Expired Password' },
  { user: 'blocked@acme.example', address: '/invalid-account', text: 'The account for blocked@acme.example is invalid.' },
]) {
  test(`tells ${user} why there is no way in`, async ({ page }) => {
    await logIn(page, user);
    await expect(page).toHaveURL(url => url.pathname.startsWith(address));
    await expect(page.getByText(text)).toBeVisible();
  });
}

test('makes members wait for another code, also after a restart', async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  await expect(page.getByText('Resend code in 14:')).toBeVisible();
  await signIn(page, backend, 'mfa@acme.example');
  await expect(page.getByText('Resend code in 14:')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send Code' })).toBeDisabled();
  await page.getByRole('button', { name: 'Skip' }).click();
  await enterCode(page, '246810');
  await expect(page).toHaveURL(dashboard);
});

const tokens = (page: Page) => page.evaluate(() => ['auth_token', 'refresh_token'].map(name => localStorage.getItem(name)));

async function expectSignedOut(page: Page): Promise<void> {
  expect(await tokens(page)).toEqual([null, null]);
  await open(page, '/page/bulletin-board');
  await expect(page).toHaveURL('/');
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
}

test('leaves no way in after a sign-out', async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  await expectSignedOut(page);
});

const renewals = async (backend: Backend) =>
  (await backend.requests()).filter(({ path }) => path === '/osso/token/refresh').length;

test('renews the session on its timer, and ends it when the member does nothing', async ({ page, backend }) => {
  await page.clock.install();
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  const [first] = await tokens(page);
  await page.clock.fastForward('02:00');
  await expect.poll(() => renewals(backend)).toBe(1);
  await expect.poll(async () => (await tokens(page))[0]).not.toBe(first);
  await page.clock.fastForward('02:00');
  await expect.poll(() => renewals(backend)).toBe(2);

  await page.clock.fastForward('20:00');
  await expect.poll(() => tokens(page)).toEqual([null, null]);
  await expectSignedOut(page);
});
