import { expect, front, open, signIn, test } from './fixtures';

test.use({ isMobile: true, viewport: { width: 320, height: 667 } });

for (const size of [130, 200]) {
  test(`texts at ${size} % are whole`, async ({ page, backend }) => {
    // Does the same as the phone's text size setting, which enlarges texts, and nothing around them.
    await page.addInitScript(percent => {
      const sheet = new CSSStyleSheet();
      sheet.replaceSync(`html { text-size-adjust: ${percent}% }`);
      document.adoptedStyleSheets = [sheet];
    }, size);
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
