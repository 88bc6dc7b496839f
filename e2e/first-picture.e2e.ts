import { expect, hold, signIn, test } from './fixtures';

for (const [width, height] of [
  [320, 568],
  [375, 667],
  [412, 915],
  [1280, 800],
]) {
  test(`at ${width} by ${height}, the login page takes over the first picture without a jump`, async ({ page }) => {
    await page.setViewportSize({ width, height });
    let start = () => {};
    const held = new Promise<void>(done => (start = done));
    await page.route('**/main-*.js', async route => {
      await held;
      await route.continue();
    });
    const opened = page.goto('/');
    const logo = page.locator('#first-picture img').last();
    const backdrop = page.locator('#first-picture img').first();
    await expect(backdrop).toBeVisible();
    const [early, behind] = [await logo.boundingBox(), await backdrop.boundingBox()];

    start();
    await opened;
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
    const own = page.locator('.tc-p-login__logo');
    expect(await ((await own.count()) ? own.boundingBox() : null)).toEqual(early);
    const late = await page.locator('.tc-p-login__backdrop').boundingBox();
    expect(late).toEqual(behind);
  });
}

test('after a sign-in the picture stays until the dashboard can be drawn', async ({ page, backend }) => {
  const answer = await hold(page, '**/configurations/my/dashboard/page');
  await signIn(page, backend);
  await expect(page.locator('.content-page__waiting')).toBeAttached();
  await expect(page.locator('.content-page__waiting')).not.toBeVisible();
  await expect(page.locator('app-header')).not.toBeVisible();
  answer();
  await expect(page.getByText("Today's doses")).toBeVisible();
  await expect(page.locator('app-header')).toBeVisible();
});
