import { expect, open, signIn, test } from './fixtures';

test('lets members read the newest documents, accept them and go on to where they were going', async ({ page, backend }) => {
  await backend.answer({ path: '/mfa/user-info', body: { __bypass: true } });
  await signIn(page, backend, 'new@acme.example');
  await expect(page).toHaveURL(/\/documents-acceptance$/);
  const accept = page.getByRole('button', { name: 'Continue' });
  await expect(accept).toBeDisabled();

  await page.getByRole('link', { name: 'Privacy Policy' }).click();
  await expect(page).toHaveURL(/\/registration\/single-document\/privacy-policy;variation=US:ACME$/);
  await expect(page.locator('app-document')).toContainText('Health data is private.');
  await page.goBack();

  await page.getByRole('checkbox').check();
  await accept.click();
  await expect(page).toHaveURL(/\/page\/dashboard$/);
});

test('lists the documents that hold for a member', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(/\/page\/dashboard$/);
  await open(page, '/account/legal');
  await expect(page.getByRole('main')).toHaveCount(1);
  await page.getByRole('link', { name: 'Terms of Use' }).click();
  await expect(page).toHaveURL(/\/account\/legal\/single-document\/terms-of-use$/);
  await expect(page.getByRole('main')).toHaveCount(1);
  await expect(page.locator('app-document')).toContainText('These terms apply');
});

test.describe('in German, on a small phone', () => {
  test.use({ locale: 'de-DE', viewport: { width: 320, height: 568 } });

  test('the titles of the documents are whole', async ({ page, backend }) => {
    await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
    await signIn(page, backend);
    await expect(page).toHaveURL(/\/page\/dashboard$/);
    for (const [type, title] of [
      ['terms-of-use', 'Nutzungsbedingungen'],
      ['privacy-policy', 'Datenschutzerklärung'],
    ]) {
      await open(page, `/account/legal/single-document/${type}`);
      const heading = page.getByRole('heading', { name: title });
      await expect(heading).toBeVisible();
      expect(await heading.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBeLessThanOrEqual(0);
    }
  });
});
