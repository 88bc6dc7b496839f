import { basename } from 'node:path';
import type { Locator, Page } from '@playwright/test';
import { createServer } from '../backend/server';
import { expect, open, signIn, test, type Backend } from './fixtures';

test.use({ appDir: 'dist/gallery', viewport: { width: 1100, height: 900 } });

test.beforeEach(async ({ page }) => {
  await page.route('**/assets/widgets/*', route => route.fulfill({ path: `.cache/widgets/${basename(route.request().url())}` }));
  await page.goto('/editor');
});

const slot = (page: Page, name: string): Locator => page.locator(`quarl-slot[name="${name}"]`);

async function drag(page: Page, source: Locator, target: Locator): Promise<void> {
  await source.hover();
  await page.mouse.down();
  const { x, y, width, height } = (await target.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2 - 5, { steps: 10 });
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 5 });
  await page.mouse.up();
}

/** Drags a new block into a slot. */
const drop = (page: Page, type: string, target: Locator): Promise<void> =>
  drag(page, page.locator('.editor__blocks .cdk-drag', { hasText: new RegExp(`^\\s*${type}\\s*$`) }), target);

const stored = async (page: Page) => JSON.parse(await page.getByLabel('JSON', { exact: true }).innerText());

/** Opens the panel of a block, as a designer does. */
async function configure(page: Page, block: Locator): Promise<Locator> {
  await block.click({ modifiers: ['Shift'], position: { x: 5, y: 5 } });
  return page.getByRole('dialog', { name: 'Configure' });
}

test('an empty page becomes a form by mouse, and works when a member opens it', async ({ page, browser }) => {
  await drop(page, 'card', slot(page, 'page'));
  await drop(page, 'input', slot(page, 'card-content'));
  await drop(page, 'button', slot(page, 'card-footer-content'));
  const inputs = page.locator('[component-id^="input:"]');
  await inputs.hover();
  await inputs.locator('..').getByRole('button', { name: 'Add Block' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'input', exact: true }).click();

  for (const [index, label] of ['Name', 'City'].entries()) {
    const panel = await configure(page, inputs.nth(index));
    await panel.getByLabel('Label').fill(label);
    await panel.getByRole('tab', { name: 'Validation' }).click();
    await panel.getByRole('switch', { name: 'Required' }).click();
    await panel.getByLabel('Required Error Text').fill(`${label} is missing`);
    await panel.getByLabel('Close').click();
  }
  const panel = await configure(page, page.locator('[component-id^="button:"]'));
  await panel.getByLabel('Button Text').fill('Send');
  await panel.getByLabel('Close').click();
  await expect(page.getByLabel('JSON', { exact: true })).toContainText('Send');
  const form = await stored(page);

  const app = createServer({ appDir: 'dist/app' });
  const origin = await app.listen({ port: 0, host: 'localhost' });
  const member = await browser.newPage({ baseURL: origin });
  const asked: string[] = [];
  member.on('request', request => asked.push(request.url()));
  const configurations = { page: { featureId: 'form', data: { type: 'none' } }, quarl: form };
  for (const [type, config] of Object.entries(configurations)) {
    const answer = { path: `/configurations/my/form/${type}`, body: { config } };
    await member.request.post('/local/answers', { data: answer });
  }
  await signIn(member, { origin } as Backend);
  await member.waitForURL('**/page/dashboard');
  await open(member, '/page/form');
  await member.getByLabel('Name').fill('Ada');
  await member.getByLabel('City').focus();
  await member.getByRole('button', { name: 'Send' }).click();
  await expect(member.getByText('City is missing')).toBeVisible();
  await expect(member.getByText('Name is missing')).toBeHidden();

  // The app loads the bundles of all blocks in advance, but none that only the page builder needs.
  await expect.poll(() => asked.some(url => url.includes('text-widget'))).toBe(true);
  expect(asked.filter(url => /configurator|editing/.test(url))).toEqual([]);
  await app.close();
});

test('a block moves to another slot by its handle, and goes when it is deleted', async ({ page }) => {
  await drop(page, 'card', slot(page, 'page'));
  await drop(page, 'button', slot(page, 'card-header-content'));
  const button = page.locator('[component-id^="button:"]');
  await button.hover({ position: { x: 5, y: 5 } });
  const header = slot(page, 'card-header-content');
  await drag(page, header.locator('.quarl-builder__handle'), slot(page, 'card-footer-content'));
  await expect
    .poll(async () => Object.entries((await stored(page))[0].items).map(([name, blocks]) => [name, (blocks as unknown[]).length]))
    .toEqual([
      ['card-header-content', 0],
      ['card-footer-content', 1],
    ]);
  const panel = await configure(page, button);
  await panel.getByText('Delete Block').click();
  await expect(button).toHaveCount(0);
  await expect.poll(async () => (await stored(page))[0].items['card-footer-content']).toEqual([]);
});

test('cards take another order by mouse, upwards and downwards, though each has slots of its own', async ({ page }) => {
  for (const count of [1, 2, 3]) {
    const { x, y, width, height } = (await slot(page, 'page').boundingBox())!;
    await page.locator('.editor__blocks .cdk-drag', { hasText: /^\s*card\s*$/ }).hover();
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y + height - 10, { steps: 10 });
    await page.mouse.up();
    await expect.poll(async () => (await stored(page)).length).toBe(count);
    // Waits for the card's own bundle: the card then grows, and the next one would be dropped into it.
    await expect(slot(page, 'card-content')).toHaveCount(count);
  }
  const cards = page.locator('quarl-slot[name=page] > quarl-slot-editor > .quarl-builder__block');
  const ids = async (): Promise<string[]> => (await stored(page)).map(({ id }: { id: string }) => id);
  const [first, second, third] = await ids();

  /** Moves a card to the edge of another one, and looks where the line stands. */
  async function move(card: number, other: number, edge: 'upper' | 'lower'): Promise<void> {
    await cards.nth(card).hover({ position: { x: 3, y: 2 } });
    await cards.nth(card).locator('> .quarl-builder__handle').hover();
    await page.mouse.down();
    // What is dragged leaves the list, and the cards below it close up.
    await page.mouse.move(200, 200, { steps: 3 });
    await expect(cards).toHaveCount(2);
    const { x, y, width, height } = (await cards.nth(other > card ? other - 1 : other).boundingBox())!;
    const seam = edge === 'upper' ? y : y + height;
    await page.mouse.move(x + width / 2, edge === 'upper' ? seam + 4 : seam - 4, { steps: 25 });
    const line = (await page.locator('.cdk-drag-placeholder').boundingBox())!;
    await page.mouse.up();
    expect(Math.abs(line.y - seam)).toBeLessThan(3);
  }
  await move(2, 0, 'upper');
  await expect.poll(ids).toEqual([third, first, second]);
  await move(1, 0, 'upper');
  await expect.poll(ids).toEqual([first, third, second]);
  await move(1, 2, 'lower');
  await expect.poll(ids).toEqual([first, second, third]);
});

test('a dialog gets its page in its panel, and shows each change', async ({ page }) => {
  await drop(page, 'modal', slot(page, 'page'));
  const modal = page.locator('[component-id^="modal:"]');
  const panel = await configure(page, modal);
  await drop(page, 'input', panel.locator('quarl-slot'));
  await panel.locator('[component-id^="input:"]').click({ modifiers: ['Shift'], position: { x: 5, y: 5 } });
  const inner = page.getByRole('dialog', { name: 'Configure input' });
  await inner.getByLabel('Label').fill('City');
  await inner.getByLabel('Close').click();
  await panel.getByLabel('Close', { exact: true }).click();

  await drop(page, 'button', slot(page, 'trigger'));
  await modal.locator('[component-id^="button:"] button').click();
  await expect(page.locator('.solvance-modal').getByLabel('City')).toBeVisible();
  await page.locator('.solvance-modal__footer button').click();
  // The button fills the dialog's place in the page, all but its edge.
  await modal.click({ modifiers: ['Shift'], position: { x: 2, y: 2 } });
  await expect(page.getByRole('dialog', { name: 'Configure modal' }).getByLabel('City')).toBeVisible();
});
