import type { Page } from '@playwright/test';
import { expect, open, PASSWORD, test } from './fixtures';

// In the gallery, since the app has newer screens at these addresses.
test.use({ appDir: 'dist/gallery' });

const next = (page: Page) => page.getByRole('button', { name: 'Continue' });

async function choosePassword(page: Page, password: string): Promise<void> {
  await page.getByLabel('Password *', { exact: true }).fill(password);
  await page.getByLabel('Confirm Password').fill(password);
  await page.keyboard.press('Enter');
}

for (const look of ['first', 'second']) {
  test(`an account is made in the ${look} look, from an invitation to the mailed link`, async ({ page, backend }) => {
    await page.goto(look === 'first' ? '/' : '/?legacy=1');
    await open(page, '/osso/registration?firstName=Ada&lastName=Lovelace&language=german%20(germany)&campaign=spring');
    await expect(next(page)).toBeDisabled();
    await expect(page).toHaveURL('/osso/registration');
    await page.getByLabel('Country').press('Enter');
    await page.getByRole('option', { name: 'Austria' }).click();
    await next(page).click();
    await page.getByLabel('Email Address').fill('ada@home.example');
    await page.keyboard.press('Enter');
    await choosePassword(page, PASSWORD);
    await expect(page.getByText('We just sent you a confirmation email.')).toBeVisible();
    const registration = (await backend.requests()).find(({ path }) => path === '/osso/registration');
    expect(registration?.body).toMatchObject({
      firstName: 'Ada',
      countryCode: 'AT',
      languageCode: 'de-DE',
      additionalData: { campaign: 'spring' },
    });

    await page.goto((await backend.outbox())[0].link ?? '');
    await expect(page.getByText('Thank you for registering!')).toBeVisible();
  });
}

test('members see their profile, and renew their password by the mail that they ask for there', async ({ page, backend }) => {
  await page.goto('/older-screens/account');
  await page.getByRole('button', { name: 'Of a member' }).click();
  for (const text of ['Ann', 'United States', 'English (United States)', 'member@acme.example']) {
    await expect(page.getByRole('definition').filter({ hasText: text }).first()).toBeVisible();
  }
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByText('You have successfully submitted a request to reset your password.')).toBeVisible();

  await page.goto((await backend.outbox())[0].link ?? '');
  await choosePassword(page, PASSWORD);
  await expect(page.getByText('The given password does not meet password policy rules.')).toBeVisible();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await choosePassword(page, 'Newpass1!');
  await expect(page.getByText('your new password has been set')).toBeVisible();
});
