import { expect, test as base, type Locator, type Page } from '@playwright/test';
import { endOfDay, format } from 'date-fns';
import { createServer } from '../backend/server';

interface Message {
  to: string;
  kind: 'code' | 'reset-link' | 'registration-link';
  code?: string;
  link?: string;
}

interface LoggedRequest {
  method: string;
  path: string;
  query: string | null;
  headers: Record<string, string>;
  body: unknown;
}

/** The local back end's controls. */
export interface Backend {
  origin: string;
  answer(next: {
    method?: string;
    path: string;
    status?: number;
    times?: number;
    delayMs?: number;
    body?: unknown;
  }): Promise<void>;
  requests(): Promise<LoggedRequest[]>;
  outbox(): Promise<Message[]>;
}

export const PASSWORD = 'Abcdef1!';

/** Opens the app as a member who has just signed in through the identity provider. */
export async function signIn(page: Page, backend: Backend, user = 'member@acme.example'): Promise<void> {
  const answer = await page.request.get(`${backend.origin}/api/v1/main-be/osso/dev/login/${user}?useOsso=0&doRedirect=0`);
  const { authToken, refreshToken } = await answer.json();
  await page.goto(`/login-verify?token=${authToken}&refreshToken=${refreshToken}`);
}

export async function logIn(page: Page, user: string, password = PASSWORD): Promise<void> {
  await page.goto('/');
  await fillInLogin(page, user, password);
}

/** Fills in and sends the login form, whichever tab of the login page is open. */
export async function fillInLogin(page: Page, user: string, password = PASSWORD): Promise<void> {
  await page.getByRole('tab', { name: 'Log In' }).click();
  await page.getByLabel('Email address').fill(user);
  await page.locator('input[name=Password]').fill(password);
  await page.getByRole('button', { name: 'Log In', exact: true }).click();
}

/** Has a code sent to the contact of that name. */
export async function chooseContact(page: Page, contact: string): Promise<void> {
  await page.getByRole('listbox').click();
  await page.getByRole('option', { name: contact }).click();
  await page.getByRole('button', { name: 'Send Code' }).click();
}

export async function enterCode(page: Page, code: string): Promise<void> {
  await page.getByLabel('Verification Code').fill(code);
  await page.getByRole('button', { name: 'Confirm' }).click();
}

/** Changes a setting that the build has put into the app's main script. */
export async function set(page: Page, setting: RegExp, value: string): Promise<void> {
  let body: string | undefined;
  await page.route(/\/main-[^/]+\.js$/, async route => {
    // Fetched only once: the server doesn't send the file again to a browser that has it.
    if (!body) {
      const script = await (await route.fetch()).text();
      if (!script.match(setting)) throw new Error(`The app has no setting that reads ${setting}.`);
      body = script.replace(setting, value);
    }
    await route.fulfill({ contentType: 'text/javascript', body });
  });
}

/** Gives the app the settings of an installation. The local back end stands for the servers that they name. */
export async function install(page: Page, { origin }: Backend): Promise<void> {
  const settings = { TALLIVO_API: `${origin}/api/v1/main-be`, TALLIVO_SIGN_IN_POST: `${origin}/idp/login` };
  const others = [
    'SIGN_IN_SUPPORT_EMAIL',
    'CODES_SUPPORT_EMAIL',
    'STAFF_EMAIL_DOMAIN',
    'WIDGET_ORIGINS',
    'MAPS_KEY',
    'MAPS_TILES',
  ];
  const empty = [...others, 'MAPS_CREDIT', 'ANALYTICS_KEY', 'ANALYTICS_AGENT'].map(name => [`TALLIVO_${name}`, '']);
  await page.addInitScript(values => void Object.assign(window, values), { ...Object.fromEntries(empty), ...settings });
}

/** The stored session token and refresh token. */
export const tokens = (page: Page): Promise<(string | null)[]> =>
  page.evaluate(() => ['auth_token', 'refresh_token'].map(name => localStorage.getItem(name)));

/** Gives the app another screen: a phone's, upright or sideways, has a notch, and a desktop's has none. */
export async function resize(page: Page, width: number, height: number): Promise<void> {
  const phone = width < height ? { top: 47, bottom: 34 } : { left: 47, right: 47, bottom: 21 };
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: width < 1000 ? phone : {} });
  await page.setViewportSize({ width, height });
}

const shownPages = 'ion-router-outlet > .ion-page:not(.ion-page-hidden)';

/** Opens an address inside the running app, without a new page load, and waits until the previous page is gone. */
export async function open(page: Page, path: string): Promise<void> {
  await page.evaluate(address => {
    history.pushState({}, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
  await page.waitForFunction(shown => {
    // The router sets `navigationId` on the new history entry once it has decided where the address leads. Then the page
    // transition begins.
    const isDecided = !!history.state?.navigationId;
    return isDecided && document.querySelectorAll(shown).length < 2 && !document.querySelector('.ion-page-invisible');
  }, shownPages);
}

/** The page in front. Those that the member has left stay in the document. */
export const front = (page: Page): Locator => page.locator(shownPages).last();

/** Taps the arrow that leads back, and waits until the page is gone. */
export async function back(page: Page): Promise<void> {
  const left = await front(page).elementHandle();
  await page.getByRole('button', { name: /^(Back|Zurück)$/ }).click();
  await left?.waitForElementState('hidden');
  // Otherwise the browser would keep the page in memory.
  await left?.dispose();
}

/** Swipes back from the edge of an iPhone's screen, once the page transition has ended. The member may still turn back. */
export async function swipeBack(page: Page, { turnBack = false, meanwhile = () => {} } = {}): Promise<void> {
  await expect(page.locator(shownPages)).toHaveCount(1);
  await page.mouse.move(5, 300);
  await page.mouse.down();
  await page.mouse.move(350, 300, { steps: 10 });
  if (turnBack) await page.mouse.move(50, 300, { steps: 10 });
  await page.evaluate(meanwhile);
  await page.mouse.up();
  // A mouse also selects texts on its way, and would drag them the next time.
  await page.evaluate(() => getSelection()?.empty());
  await page.waitForTimeout(1000);
}

/** Keeps the answers from an address back until the returned function is called. */
export async function hold(page: Page, address: string | RegExp): Promise<() => void> {
  let letGo = () => {};
  const held = new Promise<void>(done => (letGo = done));
  await page.route(address, async route => {
    await held;
    await route.fallback();
  });
  return letGo;
}

/** Taps a page's main button, which takes no taps itself: the area around it does. */
export const tapMain = (page: Page, name: string) => front(page).locator('app-bottom-zone [tabindex]', { hasText: name }).click();

/** Picks from the list of a field, given by its label and value. */
export async function choose(page: Page, field: string | RegExp, option: string): Promise<void> {
  await front(page).getByRole('button', { name: field }).click();
  await page.getByRole('option', { name: option, exact: true }).click();
}

/** Picks a day of this month or one beside it, in a field. */
export async function pickDay(page: Page, field: Locator, date: Date): Promise<void> {
  await field.click();
  const calendar = page.locator('ion-datetime');
  const [day, month, year] = format(date, 'd M yyyy').split(' ');
  const cell = calendar.locator(`[data-day="${day}"][data-month="${month}"][data-year="${year}"]`);
  const done = page.getByRole('button', { name: /^(Done|Fertig|OK)$/ });
  // While the sheet still rises, the browser driver scrolls for a day below the window, and so to the next month.
  await expect(done).toBeInViewport({ ratio: 1 });
  // While the calendar still scrolls, a click may hit a day of another month. All is repeated until the right day can be clicked.
  await expect(async () => {
    const [frame, place] = [await calendar.boundingBox(), await cell.boundingBox()];
    const arrows = calendar.locator('.calendar-next-prev ion-button');
    if (place!.x < frame!.x) await arrows.first().click();
    else if (place!.x > frame!.x + frame!.width) await arrows.last().click();
    await expect(cell).toBeInViewport({ ratio: 1, timeout: 1000 });
    await cell.click();
    // Today is marked from the start, also when the click has hit another day: its mark goes only when the calendar is drawn anew.
    await page.waitForTimeout(100);
    await expect(cell).toHaveClass(/calendar-day-active/, { timeout: 500 });
  }).toPass();
  await done.click();
  await expect(calendar).toHaveCount(0);
}

export const pickDate = (page: Page, field: string, date: Date): Promise<void> =>
  pickDay(page, front(page).getByRole('button', { name: field }), date);

/** Turns the wheels of a picker, from the left, and confirms. */
export async function turn(page: Page, texts: string[], confirm: string): Promise<void> {
  for (const [index, text] of texts.entries()) {
    const wheel = page.locator('ion-picker-column').nth(index);
    await wheel.getByRole('button', { name: text, exact: true }).dispatchEvent('click');
    await expect(wheel.locator('.option-active')).toHaveText(text);
  }
  await page.getByRole('button', { name: confirm, exact: true }).click();
  await expect(page.locator('ion-picker-column')).toHaveCount(0);
}

export const expectAllTexts = async (page: Page): Promise<void> =>
  expect(await page.locator('body').innerText(), 'a text is missing').not.toContain('[MISSING]');

/** Each worker has a server of its own, whose data are reset before every journey. */
export const test = base.extend<{ backend: Backend }, { appDir: string; origin: string }>({
  appDir: ['dist/app', { option: true, scope: 'worker' }],
  origin: [
    async ({ appDir }, use) => {
      const server = createServer({ appDir });
      await use(await server.listen({ port: 0, host: 'localhost' }));
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ origin }, use) => use(origin),
  page: async ({ page, viewport }, use) => {
    await resize(page, viewport!.width, viewport!.height);
    await use(page);
    await expectAllTexts(page);
  },
  backend: [
    async ({ origin, request }, use) => {
      // Near midnight, waits for the next day: a journey would begin on one day and end on another.
      const left = endOfDay(new Date()).getTime() - Date.now();
      if (left < 3 * 60_000) await new Promise(done => setTimeout(done, left + 1000));
      await request.post(`${origin}/local/reset`);
      const read = async <T>(path: string): Promise<T> => (await request.get(`${origin}/local/${path}`)).json();
      await use({
        origin,
        answer: async next => void (await request.post(`${origin}/local/answers`, { data: next })),
        requests: () => read('requests'),
        outbox: () => read('outbox'),
      });
    },
    { auto: true, timeout: 5 * 60_000 },
  ],
});

export { expect };
