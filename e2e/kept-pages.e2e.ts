import { findBrowser } from '../scripts/browser.mjs';
import { expect, front, open, signIn, test, tokens } from './fixtures';

// Browsers keep a page that is left and show it again on a step back. Playwright switches that off unless told otherwise.
test.use({ launchOptions: { executablePath: findBrowser(), ignoreDefaultArgs: ['--disable-back-forward-cache'] } });

test('a step back goes on with the session from another site, but not from the login page', async ({ page, backend }) => {
  await signIn(page, backend);
  await open(page, '/notes/add');
  const title = front(page).getByLabel('Title');
  await title.fill('Blood test');

  await page.goto(`${backend.origin}/idp/company/logout`);
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await expect(otherTab.getByRole('tab', { name: 'Log In' })).toBeVisible();
  // A kept page doesn't load, for which `goBack` would wait.
  await page.goBack({ waitUntil: 'commit' });
  await expect(title).toHaveValue('Blood test');
  await expect(title).toBeVisible();
  await expect.poll(() => tokens(page)).not.toContain(null);

  await page.goto('/');
  const login = page.getByRole('tab', { name: 'Log In' });
  await expect(login).toBeVisible();
  await page.goBack({ waitUntil: 'commit' });
  await expect(title).toBeHidden();
  await expect(login).toBeVisible();
  expect(await tokens(page)).toEqual([null, null]);
});
