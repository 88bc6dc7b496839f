import { expect, front, open, signIn, test } from './fixtures';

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
    await page.setViewportSize({ width: window, height: 700 });
    const row = front(page).locator('app-multiline-button').first();
    await expect.poll(() => row.boundingBox()).toMatchObject(column);
    const button = front(page).getByRole('button', { name: 'Add medication' });
    await expect.poll(() => button.boundingBox()).toMatchObject({ x: column.x + 24, width: column.width - 48 });
  }
});
