import { expect, test } from './fixtures';

test('the app starts in its theme, with the spacing and type classes behind all other global rules', async ({ page }) => {
  await page.goto('/');
  await page.locator('ion-app').waitFor();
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
