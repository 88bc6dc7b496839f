import type { Page } from '@playwright/test';
import { findPages } from '../scripts/gallery.mjs';
import { barriers } from './barriers';
import { expect, expectAllTexts, test } from './fixtures';

test.use({ appDir: 'dist/gallery' });

/** Shows all components in one window, whose browser has the gallery's scripts in its cache and so draws the next page sooner. */
const show = test.extend<object, { window: Page }>({
  window: [
    async ({ browser, origin }, use) => {
      const window = await browser.newPage({ baseURL: origin, viewport: { width: 375, height: 667 }, locale: 'en-US' });
      await use(window);
      await window.close();
    },
    { scope: 'worker' },
  ],
  page: async ({ window }, use) => {
    await use(window);
    await expectAllTexts(window);
    await window.goto('about:blank');
    window.removeAllListeners();
  },
});

const looks: Record<string, string[]> = {
  solvance: ['theme=solvanceLight', 'theme=solvanceDark'],
  // The older component set has two kinds of form styles.
  ostrelos: ['theme=solvanceLight', 'theme=solvanceDark', 'legacy=1'],
  // The app's own blocks are drawn for its one theme.
  shared: ['theme=solvanceLight'],
  fields: ['theme=solvanceLight'],
  'older-screens': ['theme=solvanceLight', 'legacy=1'],
};

for (const { path } of findPages()) {
  show(`${path} shows without errors, and everybody can use it`, async ({ page }) => {
    const errors: string[] = [];
    page.on('pageerror', error => errors.push(error.message));
    page.on('console', message => message.type() === 'error' && errors.push(message.text()));

    for (const look of looks[path.split('/')[0]]) {
      await page.goto(`/${path}?${look}`);
      await expect(page.locator('router-outlet + *')).toBeAttached();
      const allowed = await page.evaluate(() => document.body.dataset['allowed']?.match(/\S+/g) ?? []);
      expect.soft(await barriers(page, allowed), look).toEqual([]);
    }
    expect(errors).toEqual([]);
  });
}

const dialogSets = [
  { set: 'solvance', dialog: '.solvance-modal', close: '.solvance-modal__close' },
  { set: 'ostrelos', dialog: '.kvr-c-modal', close: '.kvr-c-modal__close' },
];

for (const { set, dialog, close } of dialogSets) {
  test(`dialogs of ${set} keep the keyboard to the upper one, then give it to the one below`, async ({ page }) => {
    await page.setViewportSize({ width: 1000, height: 800 });
    await page.goto(`/${set}/modal`);
    const dialogs = page.locator(`${dialog}:visible`);
    const focused = (index: number) => expect(dialogs.nth(index).locator(':focus')).toHaveCount(1);
    if (set === 'ostrelos') {
      // The page opens a dialog by itself once the dialog's code has loaded.
      await focused(0);
      await page.keyboard.press('Escape');
      await expect(dialogs).toHaveCount(0);
      await page.getByRole('button', { name: 'sm', exact: true }).press('Enter');
    }
    await focused(0);
    await page.getByRole('button', { name: 'Open another above' }).press('Enter');
    await expect(dialogs).toHaveCount(2);
    for (let step = 0; step < 6; step++) {
      await focused(1);
      await page.keyboard.press('Tab');
    }
    await dialogs.nth(1).locator(close).press('Enter');
    await expect(dialogs).toHaveCount(1);
    await focused(0);
    await page.keyboard.press('Escape');
    await expect(dialogs).toHaveCount(0);
  });
}

test('a menu is worked by keyboard alone', async ({ page }) => {
  await page.goto('/solvance/menu');
  const label = page.getByRole('button', { name: 'Account' });
  await label.press('Enter');
  await expect(page.getByRole('link', { name: 'Profile' })).toHaveCount(0);
  await label.press('Enter');
  await expect(page.getByRole('link', { name: 'Add a member' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('link', { name: 'Profile' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(label).toBeFocused();
});

// West and east of Greenwich. In São Paulo, the typed day began at one: the clocks skipped its midnight.
for (const timezoneId of ['America/Sao_Paulo', 'Pacific/Auckland']) {
  test.describe(`in ${timezoneId}`, () => {
    test.use({ timezoneId, hasTouch: true });

    test('a date is chosen by mouse, touch and keyboard, or typed, and stays that day', async ({ page }) => {
      await page.goto('/ostrelos/datepicker');
      const [field, typed] = ['Appointment', 'Typed'].map(label => page.locator(`ostrel-datepicker[dateLabel="${label}"]`));
      const values = page.locator('output');
      const day = (date: number) => field.getByRole('button', { name: `${date} March 2026`, exact: true });

      await expect(field).toContainText('3/18/2026');
      await field.getByRole('button').click();
      await day(5).click();
      await expect(values.first()).toHaveText('2026-03-05T00:00:00.000Z');
      await field.getByRole('button').tap();
      await day(6).tap();
      await expect(values.first()).toHaveText('2026-03-06T00:00:00.000Z');
      await page.keyboard.press('Enter');
      await day(6).press('ArrowDown');
      await expect(day(13)).toBeFocused();
      await page.keyboard.press('Enter');
      await expect(values.first()).toHaveText('2026-03-13T00:00:00.000Z');
      await expect(field).toContainText('3/13/2026');

      await typed.getByRole('textbox').fill('11/4/2018');
      await expect(values.nth(1)).toHaveText('2018-11-04T00:00:00.000Z');
      await typed.getByRole('textbox').press('Enter');
      await expect(typed.getByRole('button', { name: '4 November 2018', exact: true })).toHaveAttribute('aria-pressed', 'true');
      await expect(typed.getByRole('textbox')).toHaveValue('11/4/2018');
      await expect(values.nth(1)).toHaveText('2018-11-04T00:00:00.000Z');
    });
  });
}

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true });

  for (const { set, dialog, close } of dialogSets) {
    test(`taps beside dialogs of ${set} close the upper one alone`, async ({ page }) => {
      await page.setViewportSize({ width: 1000, height: 800 });
      await page.goto(`/${set}/modal`);
      const dialogs = page.locator(`${dialog}:visible`);
      if (set === 'ostrelos') {
        await dialogs.locator(close).tap();
        await expect(dialogs).toHaveCount(0);
        await page.getByRole('button', { name: 'sm', exact: true }).tap();
      }
      await page.getByRole('button', { name: 'Open another above' }).tap();
      await expect(dialogs).toHaveCount(2);
      await page.touchscreen.tap(5, 700);
      await expect(dialogs).toHaveCount(1);
      await dialogs.locator(close).tap();
      await expect(dialogs).toHaveCount(0);
    });
  }

  test('a tap opens a menu, and closes toasts one by one, as does the keyboard', async ({ page }) => {
    await page.goto('/solvance/menu');
    await page.getByRole('button', { name: 'left, scrolls' }).tap();
    await expect(page.getByRole('link', { name: 'Monday' })).toBeVisible();
    await page.getByRole('button', { name: 'left, scrolls' }).tap();
    await expect(page.getByRole('link', { name: 'Monday' })).toHaveCount(0);

    await page.goto('/ostrelos/toast');
    const toasts = page.getByRole('alert');
    await expect(toasts).toHaveCount(5);
    await toasts.nth(1).getByRole('button').tap();
    await expect(toasts).toHaveCount(4);
    await toasts.nth(0).getByRole('button').press('Enter');
    await expect(toasts).toHaveCount(3);
  });
});
