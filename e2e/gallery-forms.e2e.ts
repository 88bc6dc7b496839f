import type { Locator, Page } from '@playwright/test';
import { expect, resize, test } from './fixtures';

test.use({ appDir: 'dist/gallery' });

/** Ways to press a button at the place that it has when the press begins. */
const presses: Record<string, (page: Page, x: number, y: number) => Promise<void>> = {
  'a finger': (page, x, y) => page.touchscreen.tap(x, y),
};
for (const time of [0, 90, 200]) {
  presses[`a mouse held for ${time} ms`] = async (page, x, y) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.waitForTimeout(time);
    await page.mouse.up();
  };
}

/** Changes of the older fields, each of which leaves its field open, and what is to be saved then. */
const changes: [saved: Record<string, unknown>, change: (form: Locator) => Promise<void>][] = [
  [
    { from: '2026-03-05T00:00:00.000Z' },
    async form => {
      await form.getByRole('button', { name: 'From' }).click();
      await form.getByRole('button', { name: '5 March 2026', exact: true }).click();
    },
  ],
  [
    { to: '2026-04-06T00:00:00.000Z' },
    async form => {
      await form.getByLabel('To').fill('4/6/2026');
      await form.getByRole('button', { name: 'Calendar' }).click();
    },
  ],
  [
    { medicine: 'Ibuprofen' },
    async form => {
      await form.getByRole('combobox', { name: 'Medicine' }).pressSequentially('ib');
      await form.getByRole('combobox', { name: 'Medicine' }).press('ArrowDown');
      await expect(form.getByRole('option', { name: 'Ibuprofen' })).toHaveAttribute('aria-selected', 'true');
    },
  ],
  [
    { unit: ['Drop'] },
    async form => {
      await form.getByRole('button', { name: 'Unit' }).click();
      await form.getByText('Drop').click();
      await form.getByRole('button', { name: 'Unit' }).click();
    },
  ],
  [
    { country: 'PE' },
    async form => {
      await form.locator('.kvr-c-country-select__toggle').click();
      await form.getByRole('combobox', { name: 'Made in' }).fill('Per');
      await form.getByRole('option', { name: 'Peru' }).click();
      await form.locator('.kvr-c-country-select__toggle').click();
    },
  ],
];

for (const place of ['a page', 'solvance', 'ostrelos']) {
  test.describe(`in ${place === 'a page' ? place : `a dialog of ${place}`}`, () => {
    test.use({ hasTouch: true });

    for (const [by, press] of Object.entries(presses)) {
      test(`"Save" pressed by ${by} saves once, whichever older field is open`, async ({ page }) => {
        for (const [width, look] of [
          [375, ''],
          [1280, '&legacy=1'],
        ] as const) {
          await page.setViewportSize({ width, height: 900 });
          await page.goto(`/ostrelos/form?dialog=${place}${look}`);
          const form = page.locator('form');
          const saved = page.locator('output');
          for (const [index, [values, change]] of changes.entries()) {
            await change(form);
            const save = form.getByRole('button', { name: 'Save' });
            await save.scrollIntoViewIfNeeded();
            const { x, y, width, height } = (await save.boundingBox())!;
            await press(page, x + width / 2, y + height / 2);
            await expect(saved).toHaveCount(index + 1, { timeout: 5000 });
            expect(JSON.parse(await saved.last().innerText())).toMatchObject(values);
          }
        }
      });
    }
  });
}

for (const [path, opener, text] of [
  ['form?dialog=solvance', undefined, 'Nobody else sees'],
  ['form?dialog=ostrelos', undefined, 'Nobody else sees'],
  ['popup', 'Where there is room', 'Escape, a click elsewhere'],
  ['aside', 'Open', 'Escape, a click beside'],
  ['drawer', 'From the left', 'A click beside it closes it.'],
] as const) {
  test(`a text is selected to beyond the edge of ostrelos/${path}, which only a click there closes`, async ({ page }) => {
    await page.setViewportSize({ width: 1280, height: 800 });
    await page.goto(`/ostrelos/${path}`);
    if (opener) await page.getByRole('button', { name: opener }).click();
    const words = page.getByText(text).first();
    await expect(words).toBeInViewport({ ratio: 1 });
    const { x, y } = (await words.boundingBox())!;
    await page.mouse.move(x + 5, y + 5);
    await page.mouse.down();
    await page.mouse.move(900, 790);
    await page.mouse.up();
    // Waits longer than a panel does for a second click.
    await page.waitForTimeout(400);
    await expect(words).toBeInViewport({ ratio: 1 });
    await page.mouse.click(900, 790);
    await expect(words).not.toBeInViewport();
  });
}

/** Opens the sheet of a field by keyboard, and waits until it has the focus. */
async function openSheet(page: Page, field: string): Promise<void> {
  await page.goto('/fields/fields');
  await page.getByRole('button', { name: field }).press('Enter');
  await expect(page.locator('ion-modal:focus')).toBeVisible();
}

/** The name of the focused element, also inside the shadow root of an Ionic element. */
const focused = (page: Page) =>
  page.evaluate(() => {
    let element = document.activeElement;
    while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement;
    return element?.ariaLabel ?? element?.textContent?.trim();
  });

for (const [field, stops] of [
  ['Date of birth', ['Show year picker', 'Previous month', 'Next month', 'Thursday, May 17', 'Cancel', 'Done']],
  ['Time', ['Select an hour', 'Select a minute', 'Select a day period', 'Cancel', 'Done']],
  ['How often?', ['Select a value', 'Select a value', 'Cancel', 'Take as needed', 'OK']],
] as const) {
  test(`Tab comes round to all of the sheet for "${field}" again`, async ({ page }) => {
    await openSheet(page, field);
    for (const stop of [...stops, ...stops]) {
      await page.keyboard.press('Tab');
      await expect.poll(() => focused(page)).toBe(stop);
    }
  });
}

test('arrow keys move in a list of choices', async ({ page }) => {
  await openSheet(page, 'Relationship');
  for (const [key, option] of [
    ['ArrowDown', 'Partner'],
    ['ArrowDown', 'Parent'],
    ['End', 'Friend'],
    ['ArrowUp', 'Sibling'],
  ]) {
    await page.keyboard.press(key);
    await expect(page.getByRole('option', { name: option })).toBeFocused();
  }
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Relationship' })).toContainText('Sibling');
});

test('the older calendar of a field in a dialog can be scrolled to its last week in a low window', async ({ page }) => {
  await resize(page, 667, 320);
  await page.goto('/ostrelos/datepicker?dialog=solvance');
  await page.getByRole('button', { name: 'Appointment' }).first().click();
  const day = page.getByRole('button', { name: '31 March 2026', exact: true });
  await expect(async () => {
    await page.locator('ostrel-calendar').hover();
    await page.mouse.wheel(0, 100);
    await expect(day).toBeInViewport({ ratio: 1, timeout: 1000 });
  }).toPass();
});
