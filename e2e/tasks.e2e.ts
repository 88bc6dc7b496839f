import type { Page } from '@playwright/test';
import { subDays } from 'date-fns';
import { back, expect, front, open, pickDate, signIn, tapMain, test, turn, type Backend } from './fixtures';
import { pretendPhone } from './phone';

const row = (page: Page, text: string) => front(page).locator('app-multiline-button', { hasText: text });
const tick = (page: Page, name: string) => front(page).getByRole('checkbox', { name });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openTasks(page: Page, backend: Backend, name = 'Tasks'): Promise<void> {
  await signIn(page, backend);
  await page.getByRole('link', { name }).click();
  await expect(row(page, 'Book a blood test')).toBeVisible();
}

test('a task becomes overdue, is done and undone, and deleted', async ({ page, backend }) => {
  const refuse = (method: string) => backend.answer({ method, path: '/proxy/task', status: 500 });
  await openTasks(page, backend);
  await tapMain(page, 'Create task');
  await page.getByLabel('Title').fill(' Call the clinic ');
  await pickDate(page, 'Due date', new Date());
  await front(page).getByRole('button', { name: 'Time' }).click();
  await turn(page, ['11', '59', 'PM'], 'Done');
  await page.getByLabel('Location').fill('At home');
  await refuse('POST');
  await tapMain(page, 'Add task');
  await expect(page.getByText('The task could not be added.')).toBeVisible();
  await expect(page.getByLabel('Location')).toHaveValue('At home');
  await tapMain(page, 'Add task');
  await expect(page.getByText('Call the clinic has been added.')).toBeVisible();
  await expect(row(page, 'Call the clinic')).toContainText('Today at 11:59 PM');

  await row(page, 'Call the clinic').getByRole('link').click();
  await expect(front(page)).not.toContainText('This task is overdue');
  await button(page, 'Edit task').click();
  await pickDate(page, 'Due date', subDays(new Date(), 1));
  await refuse('PATCH');
  await tapMain(page, 'Save changes');
  await expect(page.getByText('The task could not be saved.')).toBeVisible();
  await tapMain(page, 'Save changes');
  await expect(page.getByText('"Call the clinic" has been saved.')).toBeVisible();
  await expect(page).toHaveURL(/tasks\/list$/);
  await expect(row(page, 'Call the clinic')).toContainText('Yesterday at 11:59 PM');

  await refuse('PATCH');
  await tick(page, 'Call the clinic').click();
  await expect(page.getByText('The task could not be completed.')).toBeVisible();
  await expect(tick(page, 'Call the clinic')).not.toBeChecked();
  await tick(page, 'Call the clinic').click();
  await expect(row(page, 'Call the clinic')).toHaveCount(0);
  await front(page).getByText('Completed').click();
  await expect(tick(page, 'Call the clinic')).toBeChecked();

  await row(page, 'Call the clinic').getByRole('link').click();
  await expect(front(page)).toContainText('This task is overdue');
  await front(page).getByRole('button', { name: 'Completed' }).click();
  await expect(page).toHaveURL(/tasks\/list$/);
  await expect(row(page, 'Call the clinic')).toHaveCount(0);
  await front(page).getByText('To do').click();
  await row(page, 'Call the clinic').getByRole('link').click();
  await button(page, 'Delete').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Task deleted')).toBeVisible();
  await expect(row(page, 'Book a blood test')).toBeVisible();
  await expect(row(page, 'Call the clinic')).toHaveCount(0);
});

for (const { after, hasList, hasDraft, ways } of [
  { after: 'no other page', hasList: false, hasDraft: false, ways: [/tasks\/list$/, /dashboard$/] },
  { after: 'a half-written task', hasList: false, hasDraft: true, ways: [/tasks\/list$/, /tasks\/add$/] },
  { after: 'the list and a half-written task', hasList: true, hasDraft: true, ways: [/tasks\/add$/, /tasks\/list$/] },
]) {
  test(`saving a task that a notification has opened after ${after} leaves nothing behind, and loses nothing`, async ({
    page,
    backend,
  }) => {
    const phone = await pretendPhone(page);
    const follow = async (link: string) => {
      await phone.tapNotification(link);
      await expect(page).toHaveURL(new RegExp(`${link}$`));
    };
    await signIn(page, backend);
    await expect(page).toHaveURL(/dashboard$/);
    if (hasList) await follow('/tasks/list');
    if (hasDraft) {
      await follow('/tasks/add');
      await front(page).getByLabel('Title').fill('Call');
    }
    await follow('/tasks/view/blood-test');
    await button(page, 'Edit task').click();
    await tapMain(page, 'Save changes');
    const [end, before] = ways;
    await expect(page).toHaveURL(end);
    await expect(front(page)).toContainText(hasList ? 'Add task' : 'Book a blood test');
    if (!hasList) await back(page);
    if (hasDraft) await expect(front(page).getByLabel('Title')).toHaveValue('Call');
    if (hasList) await back(page);
    await expect(page).toHaveURL(before);
  });
}

test('who has none is invited to write one down', async ({ page, backend }) => {
  await signIn(page, backend, 'federated@partner.example');
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/tasks');
  await expect(page.getByText('No tasks yet')).toBeVisible();
  // Two failures, since the form requests the list, too.
  await backend.answer({ path: '/proxy/tasks', status: 500, times: 2 });
  await tapMain(page, 'Create task');
  await expect(page.getByLabel('Title')).toBeVisible();
  await back(page);
  await expect(page.getByText('Your tasks could not be loaded.')).toBeVisible();
  await expect(page).toHaveURL(/dashboard$/);
});

test.describe('in German, on a desktop', () => {
  test.use({ locale: 'de-DE', viewport: { width: 1100, height: 800 } });

  test('a task keeps its time when only its notes change', async ({ page, backend }) => {
    await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
    await openTasks(page, backend, 'Aufgaben');
    await row(page, 'Book a blood test').getByRole('link').click();
    await button(page, 'Aufgabe bearbeiten').click();
    await page.getByLabel('Notizen').fill('Nüchtern kommen.');
    await tapMain(page, 'Änderungen speichern');
    await expect(page.getByText('"Book a blood test" wurde gespeichert.')).toBeVisible();
    await expect(row(page, 'Book a blood test')).toContainText('Morgen um 17:00');
    await row(page, 'Book a blood test').getByRole('link').click();
    await expect(front(page)).toContainText('Nüchtern kommen.');
  });
});
