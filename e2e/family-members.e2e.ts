import type { Locator, Page } from '@playwright/test';
import { back, choose, expect, open, signIn, tapMain, test, type Backend } from './fixtures';

const picture = 'dist/app/assets/icon/favicon.png';

async function openFamily(page: Page, backend: Backend): Promise<void> {
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/account/family-members');
  await expect(page.getByText('Mia Lee')).toBeVisible();
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function changePhoto(page: Page, from: string, choice: string): Promise<void> {
  await button(page, from).click();
  await button(page, choice).click();
}

async function choosePhoto(page: Page): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await changePhoto(page, 'Add photo', 'Choose from library');
  await (await chooser).setFiles(picture);
  await expect(button(page, 'Edit photo')).toBeVisible();
}

/** Whether a page shows a picture that the back end keeps. */
const storedPhoto = (within: Locator) => within.locator('img[src^="blob:"]');

test('keeps a person with a photo: adds, changes, takes the photo away, deletes', async ({ page, backend }) => {
  await openFamily(page, backend);
  await page.getByRole('link', { name: 'Add family member' }).click();
  await choosePhoto(page);
  await page.getByLabel('First name').fill(' Tom ');
  await page.getByLabel('Last name').fill('Berg');
  await choose(page, 'Relationship Select', 'Child');
  await button(page, 'Date of birth MM/DD/YYYY').click();
  await page.getByRole('button', { name: /^Today/ }).click();
  await button(page, 'Done').click();
  await backend.answer({ method: 'POST', path: '/proxy/family-member', status: 500 });
  await tapMain(page, 'Add family member');
  await expect(page.getByText('The family member could not be added.')).toBeVisible();
  await tapMain(page, 'Add family member');
  await expect(page.getByText('Tom Berg has been added.')).toBeVisible();

  const row = page.locator('app-multiline-button', { hasText: 'Tom Berg' });
  await expect(row).toContainText('Child');
  await expect(storedPhoto(row)).toBeVisible();
  await row.getByRole('link').click();
  const details = page.locator('app-family-member-details');
  await expect(storedPhoto(details)).toBeVisible();
  await expect(details).not.toContainText('Gender');

  await tapMain(page, 'Edit family member');
  await expect(page.getByLabel('First name')).toHaveValue('Tom');
  await page.getByLabel('First name').fill('Tim');
  await choose(page, 'Gender Select', 'Male');
  await changePhoto(page, 'Edit photo', 'Remove current photo');
  await tapMain(page, 'Save changes');
  await expect(page.getByText('Tim Berg has been updated.')).toBeVisible();
  await expect(details).toContainText('Gender');
  await expect(storedPhoto(details)).toHaveCount(0);

  await button(page, 'Delete').click();
  await page.locator('ion-modal').getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Family member deleted')).toBeVisible();
  await expect(page.getByText('Mia Lee')).toBeVisible();
  await expect(page.getByText('Tim Berg')).toHaveCount(0);
});

test('keeps what was typed when the back end refuses it, then makes one change of it', async ({ page, backend }) => {
  await openFamily(page, backend);
  await page.getByRole('link', { name: 'Robert Lee' }).click();
  await tapMain(page, 'Edit family member');
  await page.getByLabel('First name').fill('Bob');
  await backend.answer({ method: 'PATCH', path: '/proxy/family-member', status: 500, times: 1 });
  await tapMain(page, 'Save changes');
  await expect(page.getByText('The family member could not be saved.')).toBeVisible();
  await expect(page.getByLabel('First name')).toHaveValue('Bob');

  await tapMain(page, 'Save changes');
  await expect(page.locator('app-family-member-details')).toContainText('Bob Lee');
  await back(page);
  await expect(page.getByRole('link', { name: 'Bob Lee' })).toBeVisible();
});

test('invites a member without family to add somebody', async ({ page, backend }) => {
  await signIn(page, backend, 'federated@partner.example');
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/account/family-members');
  await expect(page.getByText('No family members yet')).toBeVisible();
  await tapMain(page, 'Add family member');
  await expect(page.getByLabel('First name')).toBeVisible();
});
