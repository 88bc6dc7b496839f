import { existsSync } from 'node:fs';
import { join } from 'node:path';
import AxeBuilder from '@axe-core/playwright';
import { expect, test } from '@playwright/test';
import { findPages } from '../scripts/gallery.mjs';

const built = 'dist/gallery';

test.beforeEach(async ({ page }) => {
  // The built files as they lie, without a server.
  await page.route('http://localhost:4400/**', route => {
    const file = join(built, decodeURI(new URL(route.request().url()).pathname));
    const isPage = route.request().isNavigationRequest();
    if (!isPage && !existsSync(file)) return route.fulfill({ status: 404 });
    return route.fulfill({ path: isPage ? join(built, 'index.html') : file });
  });
});

for (const { path } of findPages()) {
  test(`${path} shows without errors, and everybody can use it`, async ({ page }) => {
    const errors: string[] = [];
    page.on('pageerror', error => errors.push(error.message));
    page.on('console', message => message.type() === 'error' && errors.push(message.text()));

    for (const theme of ['solvanceLight', 'solvanceDark']) {
      await page.goto(`http://localhost:4400/${path}?theme=${theme}`);
      await expect(page.locator('router-outlet + *')).toBeAttached();
      const allowed = await page.evaluate(() => document.body.dataset['allowed']?.match(/\S+/g) ?? []);
      const { violations } = await new AxeBuilder({ page }).disableRules(allowed).analyze();
      const serious = violations
        .filter(({ impact }) => impact === 'serious' || impact === 'critical')
        .map(({ id, nodes }) => `${id}: ${nodes.map(node => node.html).join('\n')}`);
      expect.soft(serious, theme).toEqual([]);
    }
    expect(errors).toEqual([]);
  });
}
