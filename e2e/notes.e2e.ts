import type { Page } from '@playwright/test';
import { back, choose, expect, front, open, signIn, tapMain, test, type Backend } from './fixtures';

const rows = (page: Page) => front(page).locator('.app-multiline-button__main-text');
const row = (page: Page, text: string) => front(page).locator('app-multiline-button', { hasText: text });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const newestFirst = ['Dad’s allergies', 'Mia’s teeth', 'Blood pressure', 'Eye test results'];

async function openNotes(page: Page, backend: Backend, name = 'Notes'): Promise<void> {
  await signIn(page, backend);
  await page.getByRole('link', { name }).click();
  await expect(rows(page)).toHaveText(newestFirst);
}

test('notes are searched and sorted, and the list starts over when it is opened again', async ({ page, backend }) => {
  await openNotes(page, backend);
  const search = front(page).getByRole('searchbox');
  await button(page, 'Sort notes').click();
  await button(page, 'Oldest first').click();
  await expect(rows(page)).toHaveText([...newestFirst].reverse());
  // A sheet that closes gives the focus back to its button.
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await search.pressSequentially('dr.');
  await expect(rows(page)).toHaveText(['Blood pressure', 'Mia’s teeth']);
  await search.fill('dr. & co');
  await expect(page.getByText('Nothing found')).toBeVisible();
  await search.fill('');
  await expect(rows(page)).toHaveCount(4);
  await expect(search).toBeFocused();

  await search.fill('kidney');
  await expect(rows(page)).toHaveText(['Blood pressure']);
  await row(page, 'Blood pressure').getByRole('link').click();
  await expect(front(page)).toContainText('Blood count, kidney values');
  await back(page);
  await expect(rows(page)).toHaveText(newestFirst);
  await expect(search).toHaveValue('');
});

test('a note is added, changed and deleted, and nothing typed is lost to a refusal', async ({ page, backend }) => {
  const refuse = (method: string) => backend.answer({ method, path: '/proxy/note', status: 500 });
  await openNotes(page, backend);
  await tapMain(page, 'Create note');
  await tapMain(page, 'Add to notes');
  await expect(page.getByText('Please fill in all required fields.')).toBeVisible();
  await page.getByLabel('Title').fill('Vaccination');
  await front(page).getByLabel('Notes').fill('The next one is due in ten years.');
  await choose(page, /Who is it about/, 'Mia');
  await page.getByLabel('Recommended medication').fill('None');
  await refuse('POST');
  await tapMain(page, 'Add to notes');
  await expect(page.getByText('The note could not be added.')).toBeVisible();
  await expect(front(page).getByLabel('Notes')).toHaveValue('The next one is due in ten years.');
  await tapMain(page, 'Add to notes');
  await expect(rows(page)).toHaveText(['Vaccination', ...newestFirst]);

  await row(page, 'Vaccination').getByRole('link').click();
  await expect(front(page)).toContainText('Mia');
  await tapMain(page, 'Edit note');
  await page.getByLabel('Provider').fill('Dr. Park');
  await choose(page, /Who is it about/, 'Myself');
  await refuse('PATCH');
  await tapMain(page, 'Save changes');
  await expect(page.getByText('The note could not be saved.')).toBeVisible();
  await expect(page.getByLabel('Provider')).toHaveValue('Dr. Park');
  await tapMain(page, 'Save changes');
  await expect(front(page)).toContainText('Dr. Park');
  await expect(front(page)).not.toContainText('Mia');

  for (const outcome of ['The note could not be deleted.', 'Note deleted']) {
    if (outcome.includes('not')) await refuse('DELETE');
    await button(page, 'Delete').click();
    await button(page, 'Yes').click();
    await expect(page.getByText(outcome)).toBeVisible();
  }
  await expect(rows(page)).toHaveText(newestFirst);
});

test('who has none is invited to write one, and sees no search', async ({ page, backend }) => {
  await signIn(page, backend, 'federated@partner.example');
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/notes');
  await expect(page.getByText('No notes yet')).toBeVisible();
  await expect(front(page).getByRole('searchbox')).toHaveCount(0);
});

test.describe('in German, on a desktop', () => {
  test.use({ locale: 'de-DE', viewport: { width: 1100, height: 800 } });

  test('a note is added', async ({ page, backend }) => {
    await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
    await openNotes(page, backend, 'Notizen');
    await tapMain(page, 'Notiz anlegen');
    await page.getByLabel('Titel').fill('Röntgen');
    await front(page).getByLabel('Notizen').fill('Knie, links');
    await tapMain(page, 'Zu den Notizen hinzufügen');
    await expect(page.getByText('Notiz hinzugefügt')).toBeVisible();
    await expect(row(page, 'Röntgen')).toContainText('Heute um');
  });
});
