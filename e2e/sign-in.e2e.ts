import { devices, type Page } from '@playwright/test';
import { build, SETTINGS } from '../scripts/build.mjs';
import {
  type Backend,
  chooseContact,
  enterCode,
  expect,
  fillInLogin,
  front,
  install,
  logIn,
  open,
  PASSWORD,
  set,
  signIn,
  swipeBack,
  test,
  tokens,
} from './fixtures';
import { pretendPhone } from './phone';

const dashboard = /\/page\/dashboard$/;

test('leads a member from the login page straight to the dashboard, and a wrong password back with a notice', async ({
  page,
}) => {
  await logIn(page, 'member@acme.example', 'guess');
  await expect(page.getByText('Invalid Username or password')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  await expect(page.getByRole('tab', { name: 'Log In' })).toHaveAttribute('aria-selected', 'true');
  await logIn(page, ' Member@ACME.example');
  await expect(page).toHaveURL(dashboard);
  await expect(page.getByText('Ann')).toBeVisible();
});

for (const { way, contact, message } of [
  { way: 'e-mail', contact: 'Email - mfa@acme.example', message: 'We sent a code to mfa@acme.example' },
  { way: 'phone', contact: 'Phone - 5550100199', message: 'We sent a code to 5550100199' },
]) {
  test(`asks for a code sent by ${way}, until the right one comes`, async ({ page, backend }) => {
    await logIn(page, 'mfa@acme.example');
    await chooseContact(page, contact);
    await expect(page.getByText(message)).toBeVisible();
    await enterCode(page, '111111');
    await expect(page.getByText('Verification code is incorrect')).toBeVisible();
    const [{ code }] = await backend.outbox();
    await enterCode(page, code ?? '');
    await expect(page).toHaveURL(dashboard);
  });
}

test('shows a locked-out member the reference for support, and the way back', async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  await enterCode(page, '000000');
  const dialog = page.getByRole('dialog', { name: 'Unlock Your Account' });
  await expect(dialog).toContainText('Your reference code: INC-1001');
  await expect(dialog.getByRole('link', { name: 'Contact Support' })).toHaveAttribute('href', /^mailto:.*INC-1001/);
  await dialog.getByRole('button', { name: 'Back to Login' }).click();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  await expect(dialog).toBeHidden();
});

test('sends the first code to a phone that the member has just entered, then shows the legal documents', async ({
  page,
  backend,
}) => {
  await logIn(page, 'new@acme.example');
  await expect(page.getByLabel('Email')).toHaveValue('new@acme.example');
  await page.getByRole('button', { name: 'Use a phone number instead.' }).click();
  const send = page.getByRole('button', { name: 'Send Code' });
  await page.getByLabel('Phone number').fill('+49 12');
  await expect(send).toBeDisabled();
  await page.getByLabel('Phone number').fill('+49 151 2345678');
  await send.click();
  await expect(page.getByText('We sent a code to 1512345678')).toBeVisible();
  const [{ to, code }] = await backend.outbox();
  expect(to).toBe('+491512345678');
  await enterCode(page, code ?? '');
  await expect(page).toHaveURL(/\/documents-acceptance$/);
});

for (const { user, address, text } of [
  { user: 'locked@acme.example', address: '/osso/lockout', text: 'Account Locked' },
  { user: 'expired@acme.example', address: '/osso/expired-password', text: 'Expired Password' },
  { user: 'blocked@acme.example', address: '/invalid-account', text: 'The account for blocked@acme.example is invalid.' },
]) {
  test(`tells ${user} why there is no way in`, async ({ page }) => {
    await logIn(page, user);
    await expect(page).toHaveURL(url => url.pathname.startsWith(address));
    await expect(page.getByText(text)).toBeVisible();
  });
}

test('makes members wait for another code, also after a restart', async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  await expect(page.getByText(/Resend code in 1[0-4]:/)).toBeVisible();
  await signIn(page, backend, 'mfa@acme.example');
  await expect(page.getByText(/Resend code in 1[0-4]:/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send Code' })).toBeDisabled();
  await page.getByRole('button', { name: 'Skip' }).click();
  await enterCode(page, '246810');
  await expect(page).toHaveURL(dashboard);
});

test("leads a phone's way back through the steps of the code, and out of the session", async ({ page, backend }) => {
  await pretendPhone(page);
  await page.setViewportSize({ width: 375, height: 667 });
  await signIn(page, backend, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  const goBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  const step = page.getByText('We sent a code to mfa@acme.example');
  await expect(step).toBeVisible();
  await page.evaluate(() => localStorage.removeItem('verify_code_start_time'));
  await page.getByRole('button', { name: 'Resend code' }).click();
  await expect(page.getByText('Code Resent')).toBeVisible();
  await goBack();
  await expect(page.getByText('Code Resent')).toBeHidden();
  await expect(step).toBeVisible();
  await goBack();
  await expect(page.getByRole('button', { name: 'Send Code' })).toBeVisible();
  await goBack();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  expect(await tokens(page)).toEqual([null, null]);
});

for (const path of ['/proxy/profile/sync/kf', '/views/person-profile/current', '/proxy/plugin/documents/items']) {
  test(`covers the page until there is something to see, however late ${path} answers`, async ({ page, backend }) => {
    await backend.answer({ path, delayMs: 4000 });
    await signIn(page, backend);
    const isAsked = async () => (await backend.requests()).some(request => request.path === path);
    await expect.poll(isAsked).toBe(true);
    const loader = page.locator('ion-loading');
    for (let look = 0; look < 5; look++) {
      await page.waitForTimeout(500);
      await expect(loader, `look ${look}`).toBeVisible({ timeout: 100 });
    }
    await expect(page.getByText('Metformin').first()).toBeVisible();
    await expect(loader).toHaveCount(0);
  });
}

test('covers the page anew when a member tries again to load their profile', async ({ page, backend }) => {
  const path = '/views/person-profile/current';
  await backend.answer({ path, status: 500 });
  await backend.answer({ path, delayMs: 3000 });
  await signIn(page, backend);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.locator('ion-loading')).toBeVisible();
  await expect(page.getByText('Metformin').first()).toBeVisible();
  await expect(page.locator('ion-loading')).toHaveCount(0);
});

for (const { what, late } of [
  { what: 'question about their risk', late: { path: '/mfa/analyze' } },
  { what: 'question that fails', late: { path: '/mfa/user-info', status: 500, body: { message: 'ServerError' } } },
]) {
  test(`leaves members alone who are quicker with the code than the answer to a second ${what}`, async ({ page, backend }) => {
    await backend.answer({ path: late.path });
    await backend.answer({ ...late, delayMs: 5000 });
    await signIn(page, backend, 'mfa@acme.example');
    await chooseContact(page, 'Email');
    const answers = { late: 0 };
    page.on('response', response => (answers.late += Number(response.url().endsWith(late.path))));
    await enterCode(page, '246810');
    await expect(page).toHaveURL(dashboard);
    const asked = (await backend.requests()).filter(({ path }) => path === late.path).length;
    await expect.poll(() => answers.late).toBe(asked - 1);
    await page.waitForTimeout(500);
    await expect(page).toHaveURL(dashboard);
    await expect(page.getByRole('alert')).toHaveCount(0);
    await open(page, '/mfa/contact-method');
    await expect(page).toHaveURL(dashboard);
  });
}

test.describe('on an iPhone', () => {
  // On a phone, the sign-in window is a page of its own. The frame that stands for it here would be bound by the app's Content
  // Security Policy.
  test.use({ userAgent: devices['iPhone 13'].userAgent, bypassCSP: true });

  /** Signs in as on a phone, where a separate window does it and the login page stays open. */
  async function logInOnPhone(page: Page, backend: Backend, user: string): Promise<void> {
    await install(page, backend);
    await pretendPhone(page, 'ios');
    await page.route('**/login-verify?*', route => route.fulfill({ contentType: 'text/html', body: '' }));
    await logIn(page, user);
  }

  test('a swipe from the first pages leads nowhere', async ({ page, backend }) => {
    await logInOnPhone(page, backend, 'new@acme.example');
    await page.getByRole('button', { name: 'Send Code' }).click();
    await enterCode(page, '246810');
    await expect(page).toHaveURL(/\/documents-acceptance$/);
    await swipeBack(page);
    await page.getByRole('checkbox').click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page).toHaveURL(dashboard);
    await expect(front(page)).toContainText('Noa');
    await swipeBack(page);
    await expect(front(page)).toContainText('Noa');
  });

  test('the notice of an ended session lies over the login page alone', async ({ page, backend }) => {
    await logInOnPhone(page, backend, 'member@acme.example');
    await expect(page).toHaveURL(dashboard);
    await backend.answer({ path: '/proxy/notes*', status: 401 });
    await open(page, '/notes');
    const notice = page.locator('ion-toast');
    await expect(notice).toBeVisible();
    await fillInLogin(page, 'mfa@acme.example');
    await expect(page.getByRole('button', { name: 'Send Code' })).toBeVisible();
    await expect(notice).toHaveCount(0);
  });

  test('a sign-in that can go no further is over, and the next one works', async ({ page, backend }) => {
    await backend.answer({ path: '/mfa/analyze', status: 500, body: { message: 'ServerError' } });
    await logInOnPhone(page, backend, 'member@acme.example');
    await expect(page.getByText('Internal Server Error')).toBeVisible();
    expect(await tokens(page)).toEqual([null, null]);
    await expect(page.locator('ion-loading')).toHaveCount(0);
    await fillInLogin(page, 'member@acme.example');
    await expect(page).toHaveURL(dashboard);
  });

  test('a swipe from the code page leads to no empty page in a browser, either', async ({ page, backend }) => {
    await signIn(page, backend, 'mfa@acme.example');
    const send = page.getByRole('button', { name: 'Send Code' });
    await expect(send).toBeVisible();
    await swipeBack(page);
    await expect(send).toBeInViewport();
  });

  test('a swipe from the code page ends the sign-in, but not while the code is entered', async ({ page, backend }) => {
    await logInOnPhone(page, backend, 'mfa@acme.example');
    await chooseContact(page, 'Email');
    const code = page.getByLabel('Verification Code');
    await expect(code).toBeVisible();
    await swipeBack(page);
    await expect(code).toBeVisible();
    await page.getByRole('button', { name: 'Go back' }).click();
    await expect(page.getByRole('button', { name: 'Send Code' })).toBeVisible();
    await swipeBack(page);
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
    expect(await tokens(page)).toEqual([null, null]);
  });
});

test('tells the steps of the code like pages, by their heading', async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  const send = page.getByRole('heading', { name: 'Send verification code' });
  await expect(send).toBeFocused();
  // The loader takes the focus in between.
  await backend.answer({ path: '/mfa/challenge', delayMs: 1000 });
  await chooseContact(page, 'Email');
  await expect(page.locator('ion-loading')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Verify your identity' })).toBeFocused();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Verify your identity' })).toBeFocused();
  await page.getByRole('button', { name: 'Go back' }).press('Enter');
  await expect(send).toBeFocused();
});

test("leads a browser's Back through the steps of the code, and out of the session", async ({ page, backend }) => {
  await signIn(page, backend, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  for (const goBack of [() => page.getByRole('button', { name: 'Go back' }).click(), () => page.goBack()]) {
    await expect(page.getByLabel('Verification Code')).toBeVisible();
    await goBack();
    await expect(page.getByRole('button', { name: 'Send Code' })).toBeVisible();
    await page.goForward();
  }
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Send Code' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  expect(await tokens(page)).toEqual([null, null]);
});

test('leads whoever opens an unknown address to the login page, and leaves the open app as it is', async ({ page, backend }) => {
  for (const address of ['/nowhere', '/page']) {
    await page.goto(address);
    await expect(page).toHaveURL('/');
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  }
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  await open(page, '/nowhere');
  await expect(page).toHaveURL(dashboard);
  await expect(page.getByText('Metformin').first()).toBeVisible();
});

const guarded = [
  '/page/bulletin-board',
  '/medications',
  '/account/family-members',
  '/account/legal',
  '/documents-acceptance',
  '/mfa/contact-method',
];

async function expectSignedOut(page: Page): Promise<void> {
  expect(await tokens(page)).toEqual([null, null]);
  for (const address of guarded) {
    await open(page, address);
    await expect(page).toHaveURL('/');
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  }
}

const waysOut: Record<string, (page: Page, backend: Backend) => Promise<void>> = {
  'turned back at the code': async (page, backend) => {
    await signIn(page, backend, 'mfa@acme.example');
    await page.getByRole('button', { name: 'Go back' }).click();
  },
  'was locked out': async (page, backend) => {
    await backend.answer({ path: '/mfa/user-info', body: { status: 'LOCKOUT' } });
    await signIn(page, backend, 'mfa@acme.example');
    await page.getByRole('button', { name: 'Back to Login' }).click();
  },
  'is no longer known to the back end': async (page, backend) => {
    await signIn(page, backend);
    await expect(page).toHaveURL(dashboard);
    await backend.answer({ path: '/proxy/medications*', status: 401, times: 0 });
    await open(page, '/medications');
  },
};

for (const [what, leave] of Object.entries(waysOut)) {
  test(`leaves no way in for a member who ${what}`, async ({ page, backend }) => {
    await leave(page, backend);
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
    await expectSignedOut(page);
  });
}

for (const { path, first } of [
  { path: '/mfa/analyze' },
  { path: '/mfa/create-support-incident', first: { path: '/mfa/user-info', body: { status: 'LOCKOUT' } } },
]) {
  test(`leads back to the login page when the second factor is out of order at ${path}`, async ({ page, backend }) => {
    if (first) await backend.answer(first);
    await backend.answer({ path, status: 500, body: { message: 'ServerError' } });
    await signIn(page, backend);
    await expect(page.getByText('Internal Server Error')).toBeVisible();
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
    expect(await tokens(page)).toEqual([null, null]);
  });
}

test('keeps the sessions of two tabs apart, and ends the one whose member is no longer signed in', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  const other = await page.context().newPage();
  await other.goto('/medications');
  await expect(other).toHaveURL('/');
  await open(page, '/medications');
  await expect(page.getByRole('checkbox', { name: 'Metformin' }).first()).toBeVisible();

  await signIn(other, backend, 'federated@partner.example');
  await expect(page).toHaveURL('/');
  await expect(page.getByText('Somebody else has signed in')).toBeVisible();
  await expect(other).toHaveURL(dashboard);
  await open(other, '/medications');
  await expect(other.getByText('Fay has no medications')).toBeVisible();
});

test('takes up the address that the browser fills in again on the way back', async ({ page }) => {
  await logIn(page, 'locked@acme.example');
  await expect(page).toHaveURL('/osso/lockout');
  await page.goBack();
  await page.locator('input[name=Password]').fill(PASSWORD);
  await expect(page.getByRole('button', { name: 'Log In', exact: true })).toBeEnabled();
});

test('lets a member try again who has stopped the browser on its way to the identity provider', async ({
  page,
  context,
  backend,
}) => {
  const browser = await context.newCDPSession(page);
  await backend.answer({ path: '/idp/login', delayMs: 10_000 });
  const isAsked = page.waitForRequest('**/idp/login');
  // Clicks wait for the page that they open.
  const isLeaving = logIn(page, 'member@acme.example');
  await isAsked;
  await browser.send('Page.stopLoading');
  await isLeaving;
  await page.getByRole('button', { name: 'Log In', exact: true }).click();
  await expect(page).toHaveURL(dashboard);
});

const renewals = async (backend: Backend) =>
  (await backend.requests()).filter(({ path }) => path === '/osso/token/refresh').length;

test('renews the session on its timer, and ends it when the member does nothing', async ({ page, backend }) => {
  await page.clock.install();
  await set(page, /jwtTokenExpiresIn:\d[\d.e]*/g, 'jwtTokenExpiresIn:120');
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  const [first] = await tokens(page);
  await page.clock.fastForward('02:00');
  await expect.poll(() => renewals(backend)).toBe(1);
  await expect.poll(async () => (await tokens(page))[0]).not.toBe(first);
  const [second] = await tokens(page);
  // The new token comes in a header, whatever the text of the answer is.
  await page.route('**/osso/token/refresh', async route => route.fulfill({ response: await route.fetch(), body: 'OK' }));
  await page.clock.fastForward('02:00');
  await expect.poll(async () => (await tokens(page))[0]).not.toBe(second);
  expect(await tokens(page)).not.toContain(null);
  expect(await renewals(backend)).toBe(2);

  // Repeated, since the scripts of other screens may still load, and each requests the texts.
  await expect(async () => {
    await page.clock.fastForward('20:00');
    expect(await tokens(page)).toEqual([null, null]);
  }).toPass();
  await expectSignedOut(page);
});

test('signs in where the identity provider opens in no frame, in the desktop browsers of an installation', async ({
  page,
  backend,
}) => {
  await install(page, backend);
  await page.route('**/idp/login', async route => {
    const { location } = (await route.fetch({ maxRedirects: 0 })).headers();
    const body = `<script>window.location.replace('${location}')</script>`;
    await route.fulfill({ contentType: 'text/html', headers: { 'x-frame-options': 'DENY' }, body });
  });
  await logIn(page, 'member@acme.example', 'guess');
  await expect(page.getByText('Invalid Username or password')).toBeVisible();
  await logIn(page, 'member@acme.example');
  await expect(page).toHaveURL(dashboard);
  await expect(page.getByText('Metformin').first()).toBeVisible();
});

test('an installation sends passwords and records over safe connections only', async () => {
  const settings = Object.fromEntries(SETTINGS.map(name => [name, '']));
  const safe = { TALLIVO_API: 'https://care.example/api', TALLIVO_SIGN_IN_POST: 'https://sign-in.example' };
  for (const name of Object.keys(safe)) {
    for (const address of ['http://care.example', 'http://localhost.example', 'care.example', '//care.example', '']) {
      Object.assign(process.env, settings, safe, { [name]: address });
      await expect(build({ deployment: true }), address).rejects.toThrow(`${name} must begin with https://`);
    }
  }
  for (const addresses of ['cdn.example', 'cdn.example:8443', 'https://one.example two.example']) {
    Object.assign(process.env, settings, safe, { TALLIVO_WIDGET_ORIGINS: addresses });
    await expect(build({ deployment: true }), addresses).rejects.toThrow('TALLIVO_WIDGET_ORIGINS must hold whole addresses');
  }
});

/** Makes the app log everything, and collects the entries across page loads. */
async function listen(page: Page): Promise<string[]> {
  const log: string[] = [];
  await set(page, /level:(["'`])warn\1/g, 'level:"trace"');
  await page.exposeFunction('keep', (entry: string) => void log.push(entry));
  await page.addInitScript(() => {
    const { keep } = globalThis as unknown as { keep(entry: string): void };
    for (const method of ['debug', 'info', 'log', 'warn', 'error'] as const) {
      console[method] = (...parts: unknown[]) => keep(JSON.stringify(parts));
    }
  });
  return log;
}

test('logs every step of a sign-in, but no password, code or token', async ({ page, backend }) => {
  const log = await listen(page);
  await logIn(page, 'mfa@acme.example');
  await chooseContact(page, 'Email');
  const [{ code = '' }] = await backend.outbox();
  await enterCode(page, code);
  await expect(page).toHaveURL(dashboard);
  const secrets = [PASSWORD, code, ...(await tokens(page))];

  const text = log.join('\n');
  for (const step of ['Create and Set Email Token Success', 'Login Success', 'Authenticate Method Success']) {
    expect(text).toContain(step);
  }
  for (const secret of secrets) expect(text).not.toContain(secret);
});
