import type { Page } from '@playwright/test';
import { expect, front, open, signIn, test, turn } from './fixtures';

test.use({ isMobile: true, viewport: { width: 320, height: 667 } });

/** Does the same as the phone's text size setting, which enlarges texts, and nothing around them. */
const enlarge = (page: Page, size: number): Promise<unknown> =>
  page.addInitScript(percent => {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync(`html { text-size-adjust: ${percent}% }`);
    document.adoptedStyleSheets = [sheet];
  }, size);

for (const size of [130, 200]) {
  test(`texts at ${size} % are whole`, async ({ page, backend }) => {
    await enlarge(page, size);
    await signIn(page, backend);
    await expect(page.getByText('Medications')).toBeVisible();

    for (const [path, text] of [
      ['/account', 'Help and support'],
      ['/account/family-members', 'Robert Lee'],
      ['/appointments', 'Dr. Alvarez'],
      ['/notes', 'Blood pressure'],
      ['/tasks/list', 'Book a blood test'],
      ['/medications/manage', 'Amoxicillin'],
    ]) {
      await open(page, path);
      await expect(front(page).getByText(text)).toBeVisible();
      const cut = await front(page)
        .locator('.app-multiline-button__headers, .app-multiline-button__headers > *')
        .evaluateAll(texts =>
          texts
            // Allows 4 pixels, since some letters reach a little beyond their line.
            .filter(text => text.scrollHeight > text.clientHeight + 4 || text.scrollWidth > text.clientWidth)
            .map(({ textContent }) => textContent.trim()),
        );
      expect.soft(cut, path).toEqual([]);
    }
  });
}

test('both tabs of the login page are on a small screen at 200 %, also in German', async ({ page }) => {
  await enlarge(page, 200);
  await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
  await page.goto('/');
  for (const name of ['Anmelden', 'Konto anlegen']) {
    await expect(page.getByRole('tab', { name })).toBeInViewport({ ratio: 1 });
  }
});

test('the frequency of a medication can be set at 200 %', async ({ page, backend }) => {
  await enlarge(page, 200);
  await signIn(page, backend);
  await expect(page.getByText('Medications')).toBeVisible();
  await open(page, '/medications/new');
  const frequency = front(page).getByRole('button', { name: /Frequency/ });
  await frequency.click();
  for (const text of ['1', 'times per day']) {
    const option = page.locator('ion-picker-column-option').getByText(text, { exact: true });
    await expect(option).toBeInViewport({ ratio: 1 });
    // The kit cuts off what is higher or wider than its line.
    const isCut = await option.evaluate(
      text => text.scrollWidth > text.clientWidth || text.clientHeight > (text.parentElement?.clientHeight ?? 0),
    );
    expect(isCut).toBe(false);
  }
  for (const name of ['Cancel', 'Take as needed', 'OK']) {
    await expect(page.getByRole('button', { name, exact: true })).toBeInViewport({ ratio: 1 });
  }
  await turn(page, ['3', 'times per week'], 'OK');
  await expect(frequency).toContainText('3 times per week');
});

test('the plan of a weekly medication can be read at 200 %', async ({ page, backend }) => {
  await enlarge(page, 200);
  await signIn(page, backend);
  await expect(page.getByText('Medications')).toBeVisible();
  await open(page, '/medications/edit/vitamin-d');
  const texts = front(page).locator('.picker-field__text');
  await expect(texts.last()).toHaveText('9:00 AM');
  for (const width of [320, 412]) {
    await page.setViewportSize({ width, height: 800 });
    const unreadable = await texts.evaluateAll(fields =>
      fields
        .filter(({ firstChild, textContent, scrollWidth, clientWidth }) => {
          const range = document.createRange();
          range.selectNodeContents(firstChild!);
          const isWordBroken = !/\s/.test(textContent) && range.getClientRects().length > 1;
          return isWordBroken || scrollWidth > clientWidth;
        })
        .map(({ textContent }) => textContent),
    );
    expect(unreadable, `${width} px`).toEqual([]);
  }
});

test('in a low window, the main button stands below the list instead of covering it', async ({ page, backend }) => {
  // A full-HD screen at 300 %.
  await page.setViewportSize({ width: 640, height: 315 });
  await signIn(page, backend);
  await open(page, '/notes');
  await expect(front(page).getByRole('heading', { name: 'Notes' })).toBeInViewport({ ratio: 1 });
  const button = front(page).getByRole('button', { name: 'Create note' });
  await page.mouse.move(160, 150);
  // The list may still be on its way.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(button).toBeInViewport({ ratio: 1, timeout: 300 });
  }).toPass();
});
