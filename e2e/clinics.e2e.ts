import type { Locator, Page } from '@playwright/test';
import { back, expect, front, resize, signIn, test, type Backend } from './fixtures';
import { pretendPhone } from './phone';

const rows = (page: Page): Locator => page.locator('.app-clinics-list__clinic');
const map = (page: Page): Locator => page.locator('.app-maps__map');
const pin = (page: Page, name: string): Locator => map(page).getByRole('button', { name });
const defaultView = (page: Page): Locator => page.getByRole('button', { name: 'Find a clinic' });

async function openClinics(page: Page, backend: Backend): Promise<void> {
  await signIn(page, backend);
  await page.getByRole('link', { name: 'Clinics' }).click();
  await expect(rows(page)).toHaveCount(7);
}

const turn = (page: Page, [width, height]: readonly [number, number]): Promise<void> => resize(page, width, height);
const upright = [375, 667] as const;
const sideways = [667, 375] as const;

/** Waits, since the app takes any move of the map for its own for a while after it has centred the map. */
const settle = (page: Page): Promise<void> => page.waitForTimeout(1300);

/** Moves the map by hand. */
async function pan(page: Page): Promise<void> {
  const { x, y, width, height } = (await map(page).boundingBox())!;
  await page.mouse.move(x + width / 2, y + height - 40);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + 30, y + 60, { steps: 5 });
  await page.mouse.up();
}

/** Drags the map in the page itself: from outside, moves would come too slowly on a busy computer for the map to glide on. */
async function flick(page: Page): Promise<void> {
  await map(page)
    .locator('.leaflet-map-pane')
    .evaluate(pane => {
      const { x, y, width, height } = pane.parentElement!.getBoundingClientRect();
      const [right, clientY] = [x + width - 20, y + height / 2];
      for (const [type, way] of Object.entries({ mousedown: [0], mousemove: [50, 100, 150], mouseup: [150] })) {
        for (const moved of way) {
          pane.dispatchEvent(new MouseEvent(type, { bubbles: true, clientX: right - moved, clientY }));
          // Waits without a break, in which a busy computer could lose too much time.
          for (const end = performance.now() + 5; performance.now() < end;);
        }
      }
    });
}

test.describe('with a position', () => {
  test.use({ geolocation: { latitude: 40.75, longitude: -73.985 }, permissions: ['geolocation'] });

  test('the nearest clinic comes first; pins, chips and list lead to each of them', async ({ page, backend }) => {
    await openClinics(page, backend);
    await expect(rows(page).first()).toHaveText(/Bryant Park\s*55 West 40th Street, New York · 0\.39km/);

    await pin(page, 'Chelsea').click();
    await expect(rows(page)).toHaveText([/Chelsea/]);
    // The pin on top of three at the same spot.
    await pin(page, 'Physiotherapy').click();
    await expect(rows(page)).toHaveText([/General practice/, /Laboratory/, /Physiotherapy/]);
    await expect(page.locator('.app-clinics-list__call')).toHaveCount(2);

    await page.getByRole('button', { name: 'Hudson Family Care', exact: true }).click();
    await expect(rows(page)).toHaveText([/West Side/, /Gramercy/]);
    await expect(pin(page, 'Chelsea')).toHaveCount(0);
    await rows(page).last().click();
    await expect(front(page).getByRole('heading')).toHaveText('Hudson Family Care – Gramercy');
    await expect(front(page)).toContainText('1.3 km away');
    await expect(front(page).getByRole('link')).toHaveAttribute('href', 'tel:+1 555 010 0121');

    await back(page);
    await expect(rows(page)).toHaveText([/West Side/, /Gramercy/]);
  });

  test('a moved map takes the screen, and gives it back', async ({ page, backend }) => {
    await openClinics(page, backend);
    await expect(pin(page, 'Bryant')).toBeInViewport();
    await expect(defaultView(page)).toBeHidden();
    // Repeated, since a drag during the page's own move of the map does not count as the member's.
    await expect(async () => {
      await pan(page);
      await expect(rows(page)).toHaveCount(0, { timeout: 500 });
    }).toPass();
    await pan(page);
    await expect(pin(page, 'Bryant')).not.toBeInViewport();
    await defaultView(page).click();
    await expect(pin(page, 'Bryant')).toBeInViewport();
    await expect(defaultView(page)).toBeHidden();

    await page.getByRole('button', { name: 'Show list' }).click();
    await expect(rows(page)).toHaveCount(7);
  });
});

test('the first tap on a pin that the edge cuts chooses it', async ({ page, backend }) => {
  await openClinics(page, backend);
  await expect(pin(page, 'Chelsea')).toBeInViewport();
  await settle(page);
  const area = (await map(page).boundingBox())!;
  const before = (await pin(page, 'Chelsea').boundingBox())!;
  const [x, y] = [area.x + area.width - 20, area.y + 20];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - (before.x + before.width / 2 - area.x), y, { steps: 5 });
  // Released at once, the map would go on by itself.
  await page.waitForTimeout(300);
  await page.mouse.up();

  const cut = (await pin(page, 'Chelsea').boundingBox())!;
  await page.mouse.click(area.x + 3, cut.y + cut.height / 3);
  await expect(rows(page)).toHaveText([/Chelsea/]);
  await page.waitForTimeout(700);
  await expect(rows(page)).toHaveText([/Chelsea/]);
});

test('the list and the chosen pin stay after a turn of the phone', async ({ page, backend }) => {
  await openClinics(page, backend);
  await settle(page);
  for (const way of [sideways, upright]) {
    await turn(page, way);
    await settle(page);
    await expect(rows(page)).toHaveCount(7);
    await expect(pin(page, 'Bryant')).toBeInViewport();
  }
  await turn(page, [375, 420]);
  await expect(pin(page, 'Gramercy')).toBeInViewport();
  await turn(page, upright);
  await settle(page);
  await pin(page, 'Chelsea').click();
  await settle(page);
  for (const way of [sideways, [568, 320], upright] as const) {
    await turn(page, way);
    await settle(page);
    await expect(rows(page)).toHaveText([/Chelsea/]);
    await expect(pin(page, 'Chelsea')).toHaveCSS('width', '34px');
    await expect(pin(page, 'Chelsea')).toBeInViewport({ ratio: 1 });
  }
});

test('a map that still glides keeps nobody from the list', async ({ page, backend }) => {
  await openClinics(page, backend);
  for (const [name, count] of [
    ['Show list', 7],
    ['Hudson Family Care', 2],
  ] as const) {
    await settle(page);
    // Begins first, since a glide may last for a moment only.
    const tapped = page.waitForFunction(text => {
      const button = [...document.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === text);
      const isGliding = !!document.querySelector('.leaflet-pan-anim');
      if (isGliding) button?.click();
      return isGliding && !!button;
    }, name);
    await flick(page);
    await tapped;
    await settle(page);
    await expect(rows(page)).toHaveCount(count);
  }
  await expect(pin(page, 'Gramercy')).toBeInViewport();
});

test('a new list begins at its top, below the map, and "Show list" leads to its first clinic', async ({ page, backend }) => {
  await openClinics(page, backend);
  const list = page.locator('app-clinics-list');
  for (const provider of ['Midtown Health', 'All', 'Hudson Family Care']) {
    await list.evaluate(element => (element.scrollTop = 60));
    await expect(map(page)).toHaveAttribute('data-state', 'hidden');
    await page.getByRole('button', { name: provider, exact: true }).click();
    await expect(map(page)).toHaveAttribute('data-state', 'compressed');
    await expect(list).toHaveJSProperty('scrollTop', 0);
  }
  await settle(page);
  await pan(page);
  await page.getByRole('button', { name: 'Show list' }).click();
  await expect(rows(page).first()).toBeFocused();
});

test('a pin is chosen by a double tap, and by the space bar', async ({ page, backend }) => {
  await openClinics(page, backend);
  await settle(page);
  await pin(page, 'Chelsea').dblclick();
  await settle(page);
  await expect(rows(page)).toHaveText([/Chelsea/]);
  await pin(page, 'Bryant').focus();
  await page.keyboard.press('Space');
  await expect(rows(page)).toHaveText([/Bryant/]);
});

test.describe('by finger', () => {
  test.use({ hasTouch: true });

  for (const [way, size] of Object.entries({ upright, sideways })) {
    test(`the list is pulled up by its handle, ${way}`, async ({ page, backend }) => {
      await openClinics(page, backend);
      await turn(page, size);
      await settle(page);
      const { x, y, width } = (await page.locator('.app-clinics-list__handle').boundingBox())!;
      const devtools = await page.context().newCDPSession(page);
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
        devtools.send('Input.dispatchTouchEvent', {
          type,
          touchPoints: heights.map(up => ({ x: x + width / 2, y: y + 10 - up })),
        });
      await touch('touchStart', 0);
      for (const up of [20, 40, 60, 80]) await touch('touchMove', up);
      await touch('touchEnd');
      await expect(map(page)).toHaveAttribute('data-state', 'hidden');
    });
  }
});

test('a phone shows the way to a clinic in its own map', async ({ page, backend }) => {
  const opened: string[] = [];
  await pretendPhone(page);
  await page.exposeFunction('open', (address: string) => void opened.push(address));
  await openClinics(page, backend);
  await rows(page).first().click();
  await page.getByRole('button', { name: '42 Lexington Tower' }).click();
  await expect.poll(() => opened).toEqual([expect.stringMatching(/^geo:0,0\?q=40\.7527,-73\.9772\(Midtown Health/)]);
});

test('without a position, the list has no distances and the map shows the clinics all the same', async ({ page, backend }) => {
  await openClinics(page, backend);
  await expect(rows(page).first()).toHaveText(/General practice\s*42 Lexington Tower, New York$/);
  await expect(pin(page, 'Bryant')).toBeInViewport();
  await rows(page).first().click();
  await expect(front(page).getByRole('heading')).toHaveText('Midtown Health – General practice');
  await expect(front(page)).not.toContainText('km away');
});

test('the list covers the map while it is scrolled up, and goes when its handle is pulled down', async ({ page, backend }) => {
  await openClinics(page, backend);
  const list = page.locator('app-clinics-list');
  // Repeated, since a busy browser now and then loses a turn of the mouse wheel.
  const scroll = (by: number, height: string): Promise<void> =>
    expect(async () => {
      await list.hover();
      await page.mouse.wheel(0, by);
      await expect(map(page)).toHaveCSS('height', height, { timeout: 2000 });
    }).toPass();
  await scroll(60, '0px');
  await scroll(-60, '281.25px');

  const { x, y, width } = (await page.locator('.app-clinics-list__handle').boundingBox())!;
  await page.mouse.move(x + width / 2, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + 60, { steps: 4 });
  await page.mouse.up();
  await expect(rows(page)).toHaveCount(0);
  expect(await page.evaluate(() => getSelection()?.toString())).toBe('');
  await page.getByRole('button', { name: 'Show list' }).click();
  await expect(rows(page)).toHaveCount(7);

  // On some phones a list swings back from beyond its start, even where it is too short to scroll.
  await page.getByRole('button', { name: 'Hudson Family Care', exact: true }).click();
  await expect(rows(page)).toHaveCount(2);
  await list.dispatchEvent('scroll');
  await expect(map(page)).toHaveAttribute('data-state', 'compressed');
});

test('by keyboard alone, the way to the list leads past the pins', async ({ page, backend }) => {
  await openClinics(page, backend);
  await page.waitForTimeout(1000);
  await page.getByRole('button', { name: 'All', exact: true }).focus();
  const isInList = () => rows(page).evaluateAll(links => links.some(link => link === document.activeElement));
  for (let tabs = 0; tabs < 15 && !(await isInList()); tabs++) {
    await page.keyboard.press('Tab');
    // The map moves to a focused pin that is out of view.
    await page.waitForTimeout(100);
  }
  await expect(rows(page).first()).toBeFocused();
});

test('what could not be loaded is told and can be tried again', async ({ page, backend }) => {
  const tryAgain = front(page).getByRole('button', { name: 'Try again' });
  await signIn(page, backend);
  await backend.answer({ path: '/proxy/plugin/clinics/*', status: 500 });
  await page.getByRole('link', { name: 'Clinics' }).click();
  await expect(page.getByText('The clinics could not be loaded.')).toBeVisible();
  await tryAgain.click();
  await expect(rows(page)).toHaveCount(7);

  await backend.answer({ path: '/proxy/plugin/clinics/*', status: 500 });
  await rows(page).first().click();
  await expect(page.getByText('The clinic could not be loaded.')).toBeVisible();
  await tryAgain.click();
  await expect(front(page).getByRole('heading')).toHaveText('Midtown Health – General practice');
});

test('a clinic stays in sight after Back and Forward in quick turns', async ({ page, backend }) => {
  await openClinics(page, backend);
  await rows(page).first().click();
  const name = front(page).getByRole('heading', { name: 'Midtown Health – General practice' });
  await expect(name).toBeVisible();
  const left = await page.locator('app-clinic').elementHandle();
  await page.goBack();
  await page.goForward();
  await expect.poll(() => left?.evaluate(({ isConnected }) => isConnected)).toBe(false);
  await expect(name).toBeVisible();
});
