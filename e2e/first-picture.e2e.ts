import { expect, front, hold, open, resize, signIn, test } from './fixtures';

for (const [width, height] of [
  [320, 568],
  [375, 667],
  [412, 915],
  [1280, 800],
]) {
  test(`at ${width} by ${height}, the login page takes over the first picture without a jump`, async ({ page }) => {
    await resize(page, width, height);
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

test('after a sign-in the picture stays until the dashboard can be drawn, but for two seconds at most', async ({
  page,
  backend,
}) => {
  const answer = await hold(page, '**/configurations/my/dashboard/page');
  await signIn(page, backend);
  const header = page.locator('app-header ion-header');
  await header.waitFor({ state: 'attached' });
  await expect(header).toHaveCSS('visibility', 'hidden');

  // The page's data is late. The member can see that, and may go elsewhere.
  await expect(header).toBeVisible();
  const spinner = front(page).getByAltText('Loading...');
  await expect(spinner).toBeVisible();
  await page.getByRole('tab', { name: 'Account' }).click();
  await expect(page).toHaveURL(/account$/);
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await expect(spinner).toBeVisible();
  answer();
  await expect(page.getByText("Today's doses")).toBeVisible();
});

test('later, a page that is the only one keeps the bars around it while it loads', async ({ page, backend }) => {
  const day = { type: 'api', proxy: 'days', queryParams: [{ param: 'day', query: 'day' }] };
  const config = { featureId: 'dashboard-layout', data: { type: 'advanced', sources: [{ key: 'day', data: day }] } };
  await backend.answer({ path: '/configurations/my/dashboard/page', body: { config }, times: 0 });
  const answer = await hold(page, '**/proxy/days?day=2');
  await signIn(page, backend);
  await expect(page.getByText("Today's doses")).toBeVisible();
  await open(page, '/page/dashboard?day=2');
  await expect(page.getByAltText('Loading...')).toBeVisible();
  await expect(page.locator('app-header ion-header')).toBeVisible();
  // During a page transition, Ionic's pages are translucent, and the outlet behind them shows through.
  await expect(page.locator('ion-router-outlet')).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  answer();
  await expect(page.getByText("Today's doses")).toBeVisible();
});
