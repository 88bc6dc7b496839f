import type { Locator, Page } from '@playwright/test';
import { expect, front, open, signIn, test } from './fixtures';

/** Presses Tab until the target has the focus, and then Enter to open it. */
async function follow(page: Page, target: Locator, key = 'Tab'): Promise<void> {
  await expect(target).toBeVisible();
  const hasFocus = () => target.evaluate(element => element.matches(':focus'));
  for (let presses = 0; presses < 50 && !(await hasFocus()); presses++) await page.keyboard.press(key);
  await page.keyboard.press('Enter');
}

const heading = (page: Page, name: string) => front(page).getByRole('heading', { name, exact: true });

test.beforeEach(async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page.getByText("Today's doses")).toBeVisible();
});

test('the focus goes to the heading of a new page, and back to what was followed', async ({ page, backend }) => {
  await follow(page, page.getByRole('tab', { name: 'Bulletin board' }));
  await expect(heading(page, 'Bulletin board')).toBeFocused();
  await follow(page, page.getByRole('tab', { name: 'Account' }));
  await expect(heading(page, 'Account')).toBeFocused();

  for (const [list, title, row, next, path] of [
    ['/notes', 'Notes', 'Blood pressure', 'Eye test results', '/proxy/note'],
    ['/medications/manage', 'Manage medications', /^Metformin/, /^Amoxicillin/, '/proxy/medication'],
    ['/account/family-members', 'Family members', 'Mia Lee', 'Robert Lee', '/proxy/family-member'],
    ['/account/help-and-support', 'Help and support', 'Feedback', 'Terms and policies', '/none'],
  ] as const) {
    await open(page, list);
    await expect(heading(page, title)).toBeFocused();
    const link = front(page).getByRole('link', { name: row });
    await expect(link).toBeVisible();
    // The heading is late, since it comes with the answer.
    await backend.answer({ path, delayMs: 1000 });
    await follow(page, link);
    await expect(front(page).getByRole('heading', { name: row })).toBeFocused();

    await follow(page, page.getByRole('button', { name: 'Back', exact: true }), 'Shift+Tab');
    await expect(link).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(front(page).getByRole('link', { name: next })).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await expect(link).toBeFocused();
  }
});

test('sheets and the maintenance overlay have a name, and keep the focus until they go', async ({ page, backend }) => {
  const stays = async (inside: Locator): Promise<void> => {
    for (let presses = 0; presses < 8; presses++) {
      await page.keyboard.press('Tab');
      // Between the last and the first element, the focus is on the browser's own buttons: `activeElement` is the body then.
      const isInside = () =>
        inside.evaluateAll(sheets => {
          const { activeElement, body } = document;
          return activeElement === body || sheets.some(sheet => sheet.contains(activeElement));
        });
      await expect.poll(isInside).toBe(true);
    }
  };
  await open(page, '/medications');
  const person = page.getByRole('button', { name: 'Ann Lee', exact: true });
  await follow(page, person, 'Shift+Tab');
  await expect(page.getByRole('dialog', { name: 'Select a person' })).toBeVisible();
  await stays(page.locator('ion-modal'));
  await page.keyboard.press('Escape');
  await expect(person).toBeFocused();

  await open(page, '/tasks/add');
  await follow(page, front(page).getByRole('button', { name: 'Due date' }));
  await expect(page.getByRole('dialog', { name: 'Due date', exact: true })).toBeVisible();
  await page.keyboard.press('Escape');

  await backend.answer({ path: '/proxy/notes', status: 503, times: 5 });
  await open(page, '/notes');
  const overlay = page.getByRole('alertdialog', { name: 'Maintenance' });
  await expect(overlay).toBeVisible();
  await expect(overlay.getByRole('button')).toBeFocused();
  await stays(overlay);
  await follow(page, overlay.getByRole('button'));
  await expect(overlay).toHaveCount(0);
});
