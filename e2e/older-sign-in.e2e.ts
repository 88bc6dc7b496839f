import type { Page } from '@playwright/test';
import { barriers } from './barriers';
import { expect, open, test } from './fixtures';

// The gallery is the one app that has the older sign-in screens.
test.use({ appDir: 'dist/gallery' });

/** Checks the accessibility except for contrast: some text colours of the older library are hard to read on their ground. */
const expectOpenToAll = async (page: Page) => expect.soft(await barriers(page, ['color-contrast'])).toEqual([]);

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** Opens the gallery's page about the second factor, and starts one of its samples by the name of its button. */
async function begin(page: Page, name: string, look = '') {
  await page.goto(`/older-screens/second-factor${look}`);
  await page.getByRole('button', { name, exact: true }).first().click();
}

for (const look of ['', '?legacy=1']) {
  test(`a newcomer enrols, is asked for a code and locked out ${look}`, async ({ page }) => {
    await begin(page, 'Enrol', look);
    await press(page, 'Get Started');
    await press(page, 'Use Information');
    await press(page, 'Save');
    await press(page, 'Add Another Contact Method');
    await page
      .getByRole('button', { name: /Contact Method.*Email/ })
      .last()
      .click();
    await page.getByText('Phone', { exact: true }).click();
    await page.getByRole('button', { name: /Country Code/ }).click();
    await page.getByText('49', { exact: true }).click();
    await page.getByLabel('Phone Number').fill('030 1234567');
    await page.getByLabel('Description').last().fill('Mobile');
    await expectOpenToAll(page);
    await press(page, 'Save');
    await expect(page.getByRole('button', { name: 'Edit' })).toHaveCount(2);

    await press(page, 'Continue');
    await page.getByText('Receive a Call').click();
    await expectOpenToAll(page);
    await press(page, 'Send Code');
    await page.getByLabel('Verification Code').fill('1234');
    await press(page, 'Confirm');
    await expect(page.getByRole('alert')).toContainText('Verification code is incorrect');
    await page.getByLabel('Verification Code').fill('000000');
    await press(page, 'Confirm');
    await expect(page.getByRole('dialog')).toContainText('INC-1001');
    await expectOpenToAll(page);
    await press(page, 'Back to Login');
    await expect(page).toHaveURL('/');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
}

test('a member changes contacts, stays signed in and enters a code in dialogs', async ({ page }) => {
  const dialog = page.getByRole('dialog');
  await begin(page, 'Enter a code');
  await page.getByText('Receive an Email').click();
  await press(page, 'Send Code');
  await page.getByLabel('Verification Code').fill('246810');
  await press(page, 'Confirm');
  await expect(page).toHaveURL('/');
  await open(page, '/older-screens/second-factor');

  await press(page, 'Change contacts');
  await dialog.getByRole('button', { name: 'Edit' }).last().click();
  await expectOpenToAll(page);
  await press(page, 'Cancel');
  await dialog.getByRole('button', { name: 'Delete' }).last().click();
  await expect(dialog).toHaveCount(2);
  await press(page, 'Confirm');
  await expect(dialog.getByRole('button', { name: 'Edit' })).toHaveCount(1);
  await press(page, 'Continue');
  await expect(dialog).toHaveCount(0);

  await press(page, 'Be away for long');
  await expect(dialog).toContainText('1 min');
  await press(page, 'Continue');
  await expect(dialog).toHaveCount(0);

  await press(page, 'Enter a code');
  await page.getByText('Receive an Email').click();
  await press(page, 'Continue');
  await dialog.getByRole('textbox').fill('246810');
  await expectOpenToAll(page);
  await press(page, 'Confirm');
  await expect(dialog).toHaveCount(0);

  await press(page, 'Enrol');
  await press(page, 'Get Started');
  await press(page, 'Continue');
  await expect(page).toHaveURL('/mfa/contact-method');
  await expect(dialog).toHaveCount(0);
});

test('in the phone app, the page stays where it is when a contact is chosen', async ({ page }) => {
  await begin(page, 'Enter a code');
  await page.evaluate(() => document.documentElement.classList.add('plt-hybrid'));
  for (const way of ['Receive an Email', 'Receive a Call']) {
    await page.getByText(way).click();
    expect(await page.locator('.auth-c-container').evaluate(card => card.getBoundingClientRect().top)).toBe(0);
  }
});
