import { devices, type Locator } from '@playwright/test';
import { expect, front, open, signIn, test } from './fixtures';

// What members have set on their device for all apps.

for (const [colorScheme, ground, text] of [
  ['light', 'rgb(255, 255, 255)', 'rgb(0, 0, 0)'],
  ['dark', 'rgb(0, 0, 0)', 'rgb(255, 255, 255)'],
] as const) {
  test.describe(`in forced colours on a ${colorScheme} ground`, () => {
    test.use({ colorScheme, contextOptions: { forcedColors: 'active' } });

    const style = (element: Locator, property: string) =>
      element.evaluate((found, name) => getComputedStyle(found).getPropertyValue(name), property);

    test('a taken dose, the way back and the chosen filter can be told', async ({ page, backend }) => {
      await signIn(page, backend);
      await page.getByRole('link', { name: 'Medications' }).click();
      const dose = front(page)
        .getByRole('checkbox', { name: /Metformin/ })
        .first();
      await dose.click();
      await expect(dose).toBeChecked();
      expect(await style(page.locator('body'), 'background-color')).toBe(ground);
      expect(await style(dose.locator('svg'), 'stroke')).toBe(text);
      expect(await style(page.getByRole('button', { name: 'Back' }).locator('svg'), 'fill')).toBe(text);
      expect(await style(front(page).getByRole('button', { name: 'Today' }), 'text-decoration-line')).toBe('underline');
      expect(await style(front(page).getByRole('button', { name: 'Past' }), 'text-decoration-line')).toBe('none');
    });

    test('the open tab of the app and the focus can be told', async ({ page, backend }) => {
      await signIn(page, backend);
      await expect(page.getByText("Today's doses")).toBeVisible();
      const tab = (name: string) => page.locator('ion-tab-button', { has: page.getByRole('tab', { name }) });
      await expect(tab('Dashboard')).toHaveCSS('border-top-style', 'solid');
      await expect(tab('Account')).toHaveCSS('border-top-style', 'none');

      const tabTo = (element: Locator) =>
        expect(async () => {
          await page.keyboard.press('Tab');
          await expect(element).toHaveCSS('outline-style', 'solid', { timeout: 200 });
        }).toPass({ intervals: [0], timeout: 30_000 });
      await tabTo(page.getByRole('tab', { name: 'Account' }));
      await open(page, '/tasks/add');
      await front(page).getByRole('button', { name: 'Due date' }).click();
      await tabTo(page.getByRole('button', { name: 'Show year picker' }));
      await tabTo(page.locator('[part~="next-button"]'));
      await page.keyboard.press('Escape');
      await front(page).getByRole('button', { name: 'Time' }).click();
      await tabTo(page.locator('ion-picker-column').first());
    });

    test('a line stands below the current tab of the login page alone', async ({ page }) => {
      await page.goto('/');
      const line = (name: string) => style(page.getByRole('tab', { name }), 'border-bottom-color');
      await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
      for (const [current, other] of [
        ['Log In', 'Create an account'],
        ['Create an account', 'Log In'],
      ]) {
        await page.getByRole('tab', { name: current }).click();
        expect([await line(current), await line(other)]).toEqual([text, ground]);
      }
    });
  });
}

test.describe('with less motion', () => {
  test.use({ contextOptions: { reducedMotion: 'reduce' }, userAgent: devices['iPhone 13'].userAgent });

  test('pages slide under the finger alone', async ({ page, backend }) => {
    await signIn(page, backend);
    await expect(page.getByText("Today's doses")).toBeVisible();
    await page.evaluate(() => {
      const { animate } = Element.prototype;
      Element.prototype.animate = function (...motion) {
        if (this.closest('ion-router-outlet')) document.body.dataset['slides'] = 'yes';
        return animate.apply(this, motion);
      };
    });
    const body = page.locator('body');
    await open(page, '/notes');
    await front(page).getByRole('link', { name: 'Blood pressure' }).click();
    await expect(front(page).getByRole('heading', { name: 'Blood pressure' })).toBeFocused();
    await expect(body).not.toHaveAttribute('data-slides');

    await page.mouse.move(5, 300);
    await page.mouse.down();
    await page.mouse.move(300, 300, { steps: 10 });
    await expect(body).toHaveAttribute('data-slides');
    await page.mouse.up();
    await expect(front(page).getByRole('heading', { name: 'Notes' })).toBeVisible();
  });
});
