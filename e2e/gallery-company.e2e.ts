import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

test.use({ appDir: 'dist/gallery' });

// Components in difficult places: hidden at first, in a form that knows nothing of what the screen disables, or in a dialog.

async function settled(page: Page): Promise<void> {
  await expect(page.locator('router-outlet + *')).toBeAttached();
  await page.waitForLoadState('networkidle');
  await page.evaluate(() => document.fonts.ready);
}

/** In a JPEG quality so low that two pictures of the same page are equal, although edges may differ by a shade. */
const takePicture = (page: Page) => page.screenshot({ animations: 'disabled', type: 'jpeg', quality: 50 });

for (const path of [
  'solvance/tabs',
  'solvance/styling',
  'ostrelos/tabs',
  'ostrelos/effects',
  'ostrelos/side-scroller',
  'ostrelos/breadcrumb',
  'ostrelos/app-nav',
  'ostrelos/table-scrolling',
  'ostrelos/tree-table',
]) {
  test(`${path} looks as drawn at once when it was hidden first`, async ({ page }) => {
    // The window is large enough for the whole page: for a picture of more than that, it would grow, and components would measure anew.
    await page.setViewportSize({ width: 1000, height: 2500 });
    await page.goto(`/${path}`);
    await settled(page);
    let picture: Buffer = Buffer.alloc(0);
    const isStill = async () => {
      const before = picture;
      picture = await takePicture(page);
      return picture.equals(before);
    };
    await expect.poll(isStill, { intervals: [500] }).toBe(true);

    await page.addInitScript(() =>
      document.addEventListener('readystatechange', () => document.body?.setAttribute('hidden', ''), { once: true }),
    );
    await page.goto(`/${path}`);
    await settled(page);
    await expect(page.locator('body')).toBeHidden();
    await page.evaluate(() => document.body.removeAttribute('hidden'));
    await expect.poll(async () => (await takePicture(page)).equals(picture), { intervals: [500] }).toBe(true);
  });
}

test('nobody changes what the screen has disabled, though its form has not', async ({ page }) => {
  await page.goto('/ostrelos/disabled');
  const controls = page.locator('form > *');
  await expect(controls).toHaveCount(5);
  const values = await page.locator('output').innerText();
  for (const control of await controls.all()) {
    await control.click({ force: true });
    await page.keyboard.type('P');
    for (const key of ['Enter', 'ArrowRight', 'ArrowDown', 'Enter']) await page.keyboard.press(key);
    await expect(page.locator('output')).toHaveText(values);
  }
});

/** Panels that open: the page, the component on it, the panel that must then be visible, and what to click unless it opens by itself. */
const openings: [path: string, owner: string, opened: string, opener?: string][] = [
  ['ostrelos/datepicker', '[dateLabel="Appointment"]', '.kvr-c-datepicker__calendar', '[role=button]'],
  ['ostrelos/datepicker', '[dateLabel="In a dialog"]', '.kvr-c-datepicker__calendar__modal', '[role=button]'],
  ['ostrelos/select', '[label="One choice"]', '.kvr-c-multi-select__dropdown-box', '.kvr-c-multi-select__toggle'],
  ['ostrelos/select', '[label^="With a filter"]', '.kvr-c-multi-select__dropdown-box', '.kvr-c-multi-select__toggle'],
  ['ostrelos/select', '[label^="At the end"]', '.kvr-c-multi-select__dropdown-box', '.kvr-c-multi-select__toggle'],
  ['ostrelos/country-select', '[label="One country"]', '.kvr-c-country-select__dropdown', '.kvr-c-country-select__toggle'],
  ['ostrelos/country-select', '[label^="At the end"]', '.kvr-c-country-select__dropdown', '.kvr-c-country-select__toggle'],
  ['ostrelos/autocomplete', '[label^="Groups"]', '.kvr-c-autocomplete__list', 'input'],
  ['ostrelos/tabs', 'ostrel-tab-group:last-of-type', '.kvr-c-dropdown', 'ostrel-dropdown .kvr-c-tabs__more-text'],
  ['ostrelos/popup', '.gallery-row', '.kvr-c-popup', '[ostrel-popup]'],
  ['ostrelos/toast', '.gallery-row', '.kvr-c-toast'],
  ['ostrelos/modal', '.gallery-row', '.kvr-c-modal'],
  ['solvance/select', 'solvance-control', '.solvance-select__panel', '.solvance-select__trigger'],
  ['solvance/datepicker', 'solvance-control', 'solvance-calendar', 'solvance-datepicker-toggle button'],
  ['solvance/tabs', 'solvance-tab-group:last-of-type', '.solvance-menu', 'solvance-menu .solvance-tabs__more-text'],
  ['solvance/modal', '.gallery-row', '.solvance-modal'],
];

/** Hides everything else on the page, so that the dialog around the component is as small as possible. */
const leaveAlone = (owner: Locator) =>
  owner.evaluate(element => {
    const page = document.querySelector('router-outlet')!.nextElementSibling;
    for (let part = element; part !== page; part = part.parentElement!) {
      for (const other of part.parentElement!.children) if (other !== part) (other as HTMLElement).style.display = 'none';
      part.parentElement!.style.margin = '0';
    }
  });

/** The part of an element that is neither cut off nor covered. */
const visiblePart = (element: Locator) =>
  element.evaluate(shown => {
    const { left, top, width, height } = shown.getBoundingClientRect();
    const places = [0.1, 0.3, 0.5, 0.7, 0.9];
    const points = places.flatMap(x => places.map(y => document.elementFromPoint(left + x * width, top + y * height)));
    return points.filter(point => shown.contains(point)).length / points.length;
  });

for (const [path, owner, opened, opener] of openings) {
  for (const [width, height] of [
    [375, 667],
    [1280, 800],
  ]) {
    test(`${opened} of ${owner} is seen whole above a dialog, ${width} px wide`, async ({ page }) => {
      await page.setViewportSize({ width, height });
      for (const set of ['solvance', 'ostrelos']) {
        // The older component set is tried with the older form styles.
        await page.goto(`/${path}?dialog=${set}${set === 'ostrelos' ? '&legacy=1' : ''}`);
        const place = page.locator(`[aria-modal] router-outlet + * ${owner}`).first();
        await leaveAlone(place);
        if (opener)
          await place
            .locator(opener)
            .first()
            .click({ position: { x: 5, y: 5 } });
        await expect.poll(() => visiblePart(page.locator(opened).last()), set).toBe(1);
      }
    });
  }
}
