import type { Locator } from '@playwright/test';
import { expect, front, open, resize, signIn, test } from './fixtures';

test('the app starts in its theme, with the spacing and type classes behind all other global rules', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Log In' }).waitFor();
  const selectors = await page.evaluate(() =>
    [...document.styleSheets[0].cssRules].map(rule => (rule as CSSStyleRule).selectorText),
  );
  const written = selectors.slice(selectors.indexOf('.solvance-margin-auto'));
  expect(written.at(-1)).toBe('.solvance-typography-title-3');
  expect(written.filter(selector => !selector.startsWith('.solvance-'))).toEqual([]);
  expect(selectors.indexOf('.brand-typography-display-h6')).toBeGreaterThan(0);
  await expect(page.locator('body')).toHaveCSS('--primary', '#005A8E');
  await expect(page.locator('body')).toHaveCSS('font-family', '"Noto Sans"');
});

test('a list stands in the middle of a desktop window, and fills a phone', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/medications/manage');
  for (const [window, column] of [
    [1230, { x: 255, width: 720 }],
    [375, { x: 0, width: 375 }],
  ] as const) {
    await resize(page, window, 700);
    const row = front(page).locator('app-multiline-button').first();
    await expect.poll(() => row.boundingBox()).toMatchObject(column);
    const button = front(page).getByRole('button', { name: 'Add medication' });
    await expect.poll(() => button.boundingBox()).toMatchObject({ x: column.x + 24, width: column.width - 48 });
  }
});

test("the header's buttons and the clinics stand in the same column, clear of a notch", async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  const ends = async (first: Locator, last = first): Promise<number[]> => {
    const [left, right] = [await first.boundingBox(), await last.boundingBox()];
    return [left!.x, right!.x + right!.width];
  };
  const header = page.locator('app-header').getByRole('button');
  const clinics = page.locator('.app-clinics-list__row');
  for (const [width, start, end] of [
    [1230, 255, 975],
    [740, 47, 693],
    [375, 0, 375],
  ]) {
    await resize(page, width, 700);
    await open(page, '/notes');
    await expect.poll(() => ends(header.first(), header.last())).toEqual([start + 12, end - 12]);
    await open(page, '/maps');
    await expect.poll(() => ends(clinics.first())).toEqual([start, end]);
    await expect.poll(() => ends(page.getByRole('heading', { name: 'Find a clinic' }))).toEqual([start + 24, end - 24]);
    expect((await ends(page.getByRole('button', { name: 'All', exact: true })))[0]).toBe(start + 24);
  }
});
