import type { Page } from '@playwright/test';
import { back, expect, front, open, signIn, tapMain, test } from './fixtures';

const api = '**/api/v1/main-be/**';

test('a first launch asks for each thing once, and ends at the login page', async ({ page, backend }) => {
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Create an account' })).toBeVisible();
  await expect(page.getByText('Maintenance')).toHaveCount(0);

  await expect
    .poll(async () => (await backend.requests()).map(({ path }) => path).sort())
    .toEqual([
      '/configurations/my/default/colors',
      '/localization/en',
      '/localization/languages/list',
      '/views/plugins/status',
      '/widget/manifest',
    ]);
  for (const { headers, path } of await backend.requests()) expect.soft(headers['x-kvr-app-id'], path).toBe('tallivo-care');
});

test.describe('while the back end is out of order', () => {
  const overlay = (page: Page) => page.getByText('We’re out for maintenance. Please check back soon!');
  const retry = (page: Page) => page.getByRole('button', { name: 'Retry Connection' });

  /** Skips the pauses between the app's attempts, until `holds` passes. */
  async function soon(page: Page, holds: () => Promise<void>): Promise<void> {
    await expect(async () => {
      await page.clock.fastForward(2000);
      await holds();
    }).toPass({ intervals: [50] });
  }

  test('a launch says so, tries again when asked, and then makes up for all that it missed', async ({ page, backend }) => {
    await page.clock.install();
    const asked: string[] = [];
    await page.route(api, route => {
      asked.push(new URL(route.request().url()).pathname.replace(/.*main-be/, ''));
      return route.fulfill({ status: 503 });
    });
    const checks = () => asked.filter(path => path === '/healthcheck').length;

    await page.goto('/');
    await soon(page, () => expect(overlay(page)).toBeVisible({ timeout: 50 }));
    // Dialogs stand at the end of the page, beside the app.
    const isCovered = await page.evaluate(() => {
      const dialog = document.body.appendChild(document.createElement('div'));
      dialog.style.cssText = 'position: fixed; inset: 0; z-index: 1003';
      const topmost = document.elementFromPoint(20, 20);
      dialog.remove();
      return topmost !== dialog;
    });
    expect(isCovered).toBe(true);
    expect(asked.filter(path => path === '/views/plugins/status')).toHaveLength(5);
    await retry(page).click();
    await soon(page, async () => expect(checks()).toBe(5));
    await expect(overlay(page)).toBeVisible();

    await page.unroute(api);
    await retry(page).click();
    await soon(page, () => expect(overlay(page)).toHaveCount(0, { timeout: 50 }));
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    const answered = (await backend.requests()).map(({ path }) => path);
    for (const path of new Set(asked)) expect.soft(answered, path).toContain(path);
  });

  test('a short one goes unnoticed', async ({ page, backend }) => {
    await page.clock.install();
    await backend.answer({ path: '/localization/en', status: 503, times: 4 });
    await page.goto('/');
    await soon(page, () => expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible({ timeout: 50 }));
    await expect(overlay(page)).toHaveCount(0);
    // Five or more: the scripts of other screens request the texts, too, as they load.
    const sent = (await backend.requests()).filter(({ path }) => path === '/localization/en');
    expect(sent.length).toBeGreaterThanOrEqual(5);
  });
});

for (const [locale, dates, heading] of [
  ['en-US', 'März 1, 2027 - März 10, 2027', 'Metformin, 1,234.5 mg'],
  ['de-DE', '1. März 2027 - 10. März 2027', 'Metformin, 1.234,5 mg'],
]) {
  test.describe(`on a ${locale} phone`, () => {
    test.use({ locale });

    test('a switch to German speaks German, in the patterns of the phone', async ({ page, backend }) => {
      await page.route(/\/proxy\/medication\?/, async route => {
        const medication = await (await route.fetch()).json();
        const reminders = { ...medication.reminders, startDate: '2027-03-01', duration: { value: 10 } };
        await route.fulfill({ json: { ...medication, dosage: 1234.5, reminders } });
      });
      await signIn(page, backend);
      await expect(page.getByText("Today's doses")).toBeVisible();
      await open(page, '/medications/metformin');
      await expect(front(page)).toContainText('Twice daily');

      await page.evaluate(() => localStorage.setItem('mp-debug-language', 'de'));
      await expect(front(page)).toContainText(dates);
      await expect(front(page).getByRole('heading')).toHaveText(heading);
      await open(page, '/page/dashboard');
      await expect(front(page)).toContainText('Medikamente');
    });
  });
}

test('a second launch shows what the first one knew, however slow the back end is', async ({ page, backend }) => {
  const dashboard = async (): Promise<void> => {
    await signIn(page, backend);
    await expect(page.getByText('Notes')).toBeVisible();
    await expect(page.getByText('Metformin').first()).toBeVisible();
  };
  await dashboard();
  await backend.answer({ path: '/configurations/*', times: 0, delayMs: 60_000 });
  const answers: string[] = [];
  page.on('response', response => answers.push(response.url()));
  await dashboard();
  expect(answers.filter(address => address.includes('/configurations/'))).toEqual([]);
});

test('an open app whose scripts a new version has replaced says so, and loads it', async ({ page, backend }) => {
  await page.route(/\/notes-[^/]+\.js$/, route => route.fulfill({ status: 404 }));
  await signIn(page, backend);
  await expect(page).toHaveURL(/\/page\/dashboard$/);
  const tile = page.getByRole('link', { name: 'Notes' });
  await tile.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();

  await page.route('**/index.html', async route => {
    const index = await (await route.fetch()).text();
    await route.fulfill({ contentType: 'text/html', body: index.replace(/main-[\w-]+/g, 'main-newer000') });
  });
  await tile.click();
  await expect(page.getByText('There is a new version of the app.')).toBeVisible();
  await page.getByRole('button', { name: 'Load it' }).click();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
});

test('a gap in the network soon after the sign-in leaves no screen out of reach', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page.getByText("Today's doses")).toBeVisible();
  // By now, the scripts of the other screens are about to come.
  await page.context().setOffline(true);
  const first = page.getByRole('link', { name: 'Medications' });
  await first.click();
  await expect(page.locator('ion-loading')).toBeVisible();
  await page.waitForTimeout(5000);
  await page.context().setOffline(false);
  await expect(page).toHaveURL(/\/medications$/);
  await expect(front(page)).toContainText('Metformin');
  await back(page);
  await expect(first).toBeFocused();

  for (const [tile, path] of Object.entries({ Appointments: /appointments/, Tasks: /tasks/, Notes: /notes/, Clinics: /maps/ })) {
    await page.getByRole('link', { name: tile, exact: true }).click();
    await expect(page).toHaveURL(path);
    await back(page);
  }
});

test('a screen that no network brings is given up after ten seconds, and comes with a later tap', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page.getByText("Today's doses")).toBeVisible();
  await page.context().setOffline(true);
  const tile = page.getByRole('link', { name: 'Notes' });
  // The script that draws notices is missing, too, so the browser tells it.
  const told = page.waitForEvent('dialog');
  await tile.click();
  const notice = await told;
  expect(notice.message()).toContain('Something went wrong');
  await notice.accept();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await page.context().setOffline(false);
  await tile.click();
  await expect(page).toHaveURL(/\/notes$/);
});

test('an open app has the sheets of its forms before it opens one', async ({ page, backend }) => {
  const sheets = ['choice', 'date', 'wheel'].map(name => page.waitForResponse(answer => answer.url().includes(`/${name}-sheet`)));
  await signIn(page, backend);
  await Promise.all(sheets);
  await expect(page).toHaveURL(/\/page\/dashboard$/);
});

test('a plain "OK" to a change tells of a success, the page of a proxy does not', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(/\/page\/dashboard$/);
  await open(page, '/notes');
  await tapMain(page, 'Create note');
  await page.getByLabel('Title').fill('Ears');
  await front(page).getByLabel('Notes').fill('They itch.');
  await page.route('**/proxy/note', route => route.fulfill({ body: '<!doctype html><h1>Sign in to this network</h1>' }));
  await tapMain(page, 'Add to notes');
  await expect(page.getByText('The note could not be added.')).toBeVisible();

  await page.unrouteAll();
  await page.route('**/proxy/note', async route => {
    await route.fetch();
    await route.fulfill({ body: 'OK' });
  });
  await tapMain(page, 'Add to notes');
  await expect(page.getByRole('link', { name: 'Ears' })).toHaveCount(1);
});
