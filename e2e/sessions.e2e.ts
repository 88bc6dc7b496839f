import type { Page } from '@playwright/test';
import { type Backend, chooseContact, enterCode, expect, front, logIn, open, set, signIn, test, tokens } from './fixtures';
import { pretendPhone } from './phone';

const dashboard = /\/page\/dashboard$/;
const loginTab = (page: Page) => page.getByRole('tab', { name: 'Log In' });

/** The app's store as it stands, without the texts of the app. */
type Watched = Window & { store?: object };

async function watchStore(page: Page): Promise<void> {
  await set(page, /level:(["'`])warn\1/g, 'level:"info"');
  await page.addInitScript(() => {
    console.info = (...parts: { state?: { i18n?: unknown } }[]) => {
      const state = parts.find(part => part?.state)?.state;
      if (state) (window as Watched).store = { ...state, i18n: undefined };
    };
  });
}

/** Logs out as a member does, on the account page. */
async function logOut(page: Page): Promise<void> {
  await front(page).getByText('Log out').click();
  await page.locator('ion-modal').getByRole('button', { name: 'Log out' }).click();
}

/** Expects that neither tokens nor records are left, and that no timer sends a request in the member's name. */
async function expectNothingOf(names: string[], page: Page, backend: Backend): Promise<void> {
  await expect(loginTab(page)).toBeVisible();
  expect(await tokens(page)).toEqual([null, null]);
  const store = await page.evaluate(() => JSON.stringify((window as Watched).store));
  for (const name of names) expect(store).not.toContain(name);
  const { length } = await backend.requests();
  // Long enough for a renewal and for a timeout, but not for the next member's token to expire, since all tabs share this clock.
  await page.clock.fastForward('21:00');
  await page.waitForTimeout(200);
  const later = (await backend.requests()).slice(length);
  expect(later.filter(({ headers }) => headers['authorization'])).toEqual([]);
}

const ann = ['Ann', 'member@acme.example', 'Metformin'];

async function expectDashboardOf(name: string, page: Page): Promise<void> {
  await expect(page).toHaveURL(dashboard);
  await expect(front(page)).toContainText(name);
}

const companySignIn = (backend: Backend) => {
  const [loginUrl, logoutUrl] = ['/idp/company', '/idp/company/logout'].map(path => backend.origin + path);
  return { type: 'sso', sso: { loginUrl, logoutUrl } };
};

/** Opens the app on a device that knows the member's company as one with a sign-in of its own. */
async function openCompany(page: Page, backend: Backend): Promise<void> {
  const config = JSON.stringify(companySignIn(backend));
  await page.addInitScript(text => localStorage.setItem('mp#auth-config', text), config);
  await page.goto('/');
}

const companyPages = async (backend: Backend) =>
  (await backend.requests()).map(({ path }) => path).filter(path => path.startsWith('/idp/company'));

/** Lets a colleague be the next one who signs in on the company's own page. */
async function sendColleague(page: Page, backend: Backend): Promise<void> {
  const login = `${backend.origin}/api/v1/main-be/osso/dev/login/member@acme.example?useOsso=0&doRedirect=0`;
  const { authToken } = await (await page.request.get(login)).json();
  await backend.answer({ path: '/idp/company', body: `<script>var jwt = '${authToken}', error = '';</script>` });
  const config = companySignIn(backend);
  await backend.answer({ path: '/configurations/my/default/authentication', times: 0, body: { config } });
}

const waysIn = {
  'without a code': { name: 'Ann', signIn: (page: Page) => logIn(page, 'member@acme.example') },
  'with a code': {
    name: 'Max',
    signIn: async (page: Page) => {
      await logIn(page, 'mfa@acme.example');
      await chooseContact(page, 'Email');
      await enterCode(page, '246810');
    },
  },
  'on their company’s own page': { name: 'Sam', signIn: openCompany },
};

for (const device of ['browser', 'phone']) {
  for (const [way, { name, signIn: enter }] of Object.entries(waysIn)) {
    test(`Back in a ${device} never leads a member who signed in ${way} out of their session alone`, async ({
      page,
      backend,
    }) => {
      if (device === 'phone') await pretendPhone(page);
      await enter(page, backend);
      await expectDashboardOf(name, page);
      if (device === 'phone') {
        await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
        await page.waitForTimeout(500);
      } else {
        await page.goBack();
      }
      if (device === 'browser' && way === 'without a code') {
        // This way in leads over the identity provider's page: Back loads the app anew, which ends the session.
        await expect(loginTab(page)).toBeVisible();
        expect(await tokens(page)).toEqual([null, null]);
      } else {
        await expectDashboardOf(name, page);
      }

      await backend.answer({ path: '/views/person-profile/current', delayMs: 1500 });
      const isAtCompany = name === 'Sam';
      if (isAtCompany) {
        await sendColleague(page, backend);
        await page.goto('/');
      } else {
        await signIn(page, backend, 'federated@partner.example');
      }
      await expectDashboardOf(isAtCompany ? 'Ann' : 'Fay', page);
      await expect(page.getByText(name)).toHaveCount(0);
    });
  }
}

test('a log-out ends the session in the other tab, too, and leaves nothing for the next member', async ({ page, backend }) => {
  const other = await page.context().newPage();
  for (const tab of [page, other]) {
    await tab.clock.install();
    await watchStore(tab);
    await signIn(tab, backend);
    await expectDashboardOf('Ann', tab);
  }
  await open(page, '/account');
  await logOut(page);
  for (const tab of [page, other]) await expectNothingOf(ann, tab, backend);

  await signIn(other, backend, 'federated@partner.example');
  await expectDashboardOf('Fay', other);
  await open(other, '/notes');
  await expect(front(other)).not.toContainText('Ann');
});

for (const place of ['that has timed out', 'beside one that has timed out']) {
  test(`a log-out on a page ${place} ends the session in both tabs`, async ({ page, backend }) => {
    const other = await page.context().newPage();
    await signIn(other, backend);
    await expectDashboardOf('Ann', other);
    await open(other, '/account');
    await set(page, /refreshTokenExpiresIn:\d[\d.e]*/g, 'refreshTokenExpiresIn:6');
    await signIn(page, backend);
    await expectDashboardOf('Ann', page);
    // Browsers draw pages behind others late.
    await page.bringToFront();
    await open(page, '/account');
    await page.waitForFunction(() => !localStorage.getItem('auth_token'));
    await logOut(place === 'that has timed out' ? page : other);
    for (const tab of [page, other]) await expect(loginTab(tab)).toBeVisible();
  });
}

test('a change to a company with its own sign-in ends the former session with its timers', async ({ page, backend }) => {
  await page.clock.install();
  await signIn(page, backend);
  await expectDashboardOf('Ann', page);
  await open(page, '/account/company-change');
  await front(page).getByLabel('Company code').fill('SSO');
  await front(page).getByRole('button', { name: 'Verify' }).click();
  await expectDashboardOf('Sam', page);
  const [session, renewal] = await tokens(page);
  expect(renewal).toBeNull();

  await page.clock.fastForward('25:00');
  await open(page, '/account');
  await expect(front(page)).toContainText('Sam Kohl');
  expect((await tokens(page))[0]).toBe(session);
  expect((await backend.requests()).filter(({ path }) => path === '/osso/token/refresh')).toEqual([]);
});

test('a company’s own sign-in whose fresh token is refused waits for a tap', async ({ page, backend }) => {
  await backend.answer({ path: '/views/person-profile/current', status: 401, times: 0 });
  await openCompany(page, backend);
  await expect(page.getByText('We were unable to process your request')).toBeVisible();
  await expect(loginTab(page)).toBeVisible();
  await page.waitForTimeout(1000);
  expect(await companyPages(backend)).toEqual(['/idp/company', '/idp/company/logout']);
  await page.getByRole('button', { name: 'Log In', exact: true }).click();
  await expect.poll(() => companyPages(backend)).toHaveLength(4);
});

test('a colleague who signs in in another tab is left alone by the one whose session that ends', async ({ page, backend }) => {
  await openCompany(page, backend);
  await expectDashboardOf('Sam', page);

  await sendColleague(page, backend);
  const other = await page.context().newPage();
  await openCompany(other, backend);
  await expect(page.getByText('Somebody else has signed in')).toBeVisible();
  await expect(loginTab(page)).toBeVisible();
  await page.waitForTimeout(1000);
  expect(await companyPages(backend)).toEqual(['/idp/company', '/idp/company']);
  await expectDashboardOf('Ann', other);
});
