import { devices } from '@playwright/test';
import { back, expect, front, logIn, open, set, signIn, swipeBack, tapMain, test } from './fixtures';
import { pretendPhone } from './phone';

const dashboard = /\/page\/dashboard$/;
const systems = ['android', 'ios'] as const;

// On a phone, the sign-in window is a page of its own. The frame that stands for it here would be bound by the app's Content
// Security Policy.
test.use({ bypassCSP: true });

for (const system of systems) {
  test(`a company’s own sign-in that begins offline leads back to the login page, on ${system}`, async ({ page, backend }) => {
    await pretendPhone(page, system);
    const sso = { loginUrl: `${backend.origin}/idp/company` };
    await page.addInitScript(text => localStorage.setItem('mp#auth-config', text), JSON.stringify({ type: 'sso', sso }));
    let attempts = 0;
    await page.route(sso.loginUrl, route => {
      attempts++;
      return route.abort('internetdisconnected');
    });
    await page.goto('/', { waitUntil: 'commit' });
    await expect(page.getByText('Something went wrong')).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
    await page.waitForTimeout(500);
    expect(attempts).toBe(1);

    await page.unroute(sso.loginUrl);
    await page.getByRole('button', { name: 'Log In', exact: true }).click();
    await expect(page).toHaveURL(dashboard);
  });

  test(`a right password is enough where the address that follows can’t be loaded, on ${system}`, async ({ page, backend }) => {
    await pretendPhone(page, system);
    await set(page, /signInInPage:!0/, 'signInInPage:!1');
    const login = `${backend.origin}/api/v1/main-be/osso/dev/login/member@acme.example?useOsso=0&doRedirect=0`;
    const { authToken, refreshToken } = await (await page.request.get(login)).json();
    const address = `https://app.invalid/login-verify?token=${authToken}&refreshToken=${refreshToken}`;
    await backend.answer({ method: 'POST', path: '/idp/login', body: `<script>location.href = '${address}'</script>` });
    await logIn(page, 'member@acme.example');
    await expect(page).toHaveURL(dashboard);
    await expect(page.getByText('unable to process')).toHaveCount(0);
  });

  test(`the keyboard covers no field, and the field keeps the focus, on ${system}`, async ({ page, backend }) => {
    const phone = await pretendPhone(page, system);
    await signIn(page, backend);
    await expect(page).toHaveURL(dashboard);
    for (const [address, name] of [
      ['/appointments/add', 'Reason for the visit'],
      ['/account/family-members/add-family-member', 'First Name'],
    ]) {
      await page.setViewportSize({ width: 375, height: 667 });
      await open(page, address);
      const field = front(page).getByLabel(name);
      await field.scrollIntoViewIfNeeded();
      await field.click();
      await phone.openKeyboard();
      await expect(field).toBeInViewport({ ratio: 1 });
      await expect(field).toBeFocused();
      // Nothing has been typed yet, so the field must not show an error.
      await expect(field).toHaveClass(/ng-untouched/);
    }
  });
}

test('clock and battery are light on the login page and the maintenance notice alone', async ({ page, backend }) => {
  const phone = await pretendPhone(page);
  await page.goto('/');
  await expect.poll(() => phone.statusBar()).toBe('DARK');
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  await expect.poll(() => phone.statusBar()).toBe('LIGHT');
  await backend.answer({ path: '/proxy/notes', status: 503, times: 5 });
  await open(page, '/notes');
  await expect.poll(() => phone.statusBar()).toBe('DARK');
  await page.getByRole('button', { name: 'Retry Connection' }).click();
  await expect.poll(() => phone.statusBar()).toBe('LIGHT');
});

test('the phone’s Back takes the same step as the arrow, and leads out of the app on the dashboard', async ({
  page,
  backend,
}) => {
  const phone = await pretendPhone(page);
  await signIn(page, backend);
  const tap = async (tab: string, address: string) => {
    await page.getByRole('tab', { name: tab }).click();
    await page.waitForURL(`**${address}`);
  };
  for (const goBack of [() => back(page), () => phone.pressBack()]) {
    await tap('Account', '/account');
    await tap('Bulletin board', '/page/bulletin-board');
    await tap('Account', '/account');
    await goBack();
    await expect(page).toHaveURL(/bulletin-board$/);
    await tap('Dashboard', '/page/dashboard');
  }
  expect(await phone.isLeft()).toBe(false);
  await phone.pressBack();
  await expect.poll(() => phone.isLeft()).toBe(true);
  await expect(page).toHaveURL(dashboard);
});

test('the phone’s Back closes the calendar of a form, then leaves the form', async ({ page, backend }) => {
  const phone = await pretendPhone(page);
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  await open(page, '/tasks/add');
  const calendar = page.locator('ion-datetime');
  await front(page).getByRole('button', { name: 'Due date' }).click();
  await expect(calendar).toBeVisible();
  await phone.pressBack();
  await expect(calendar).toHaveCount(0);
  await phone.pressBack();
  await expect(page).toHaveURL(dashboard);
});

test('the phone’s Back closes what is open above the page first, but no dialog that only its button closes', async ({
  page,
  backend,
}) => {
  const phone = await pretendPhone(page);
  const block = (id: string, type: string, options: object, items = {}) => ({ id, type, options, items });
  const field = (inputType: string, label: string) =>
    block(inputType, 'input', { label, inputType, options: 'Red', bindings: { $main: { write: inputType } } });
  const content = [field('date', 'Day'), field('select', 'Colour'), field('text', 'Name')];
  const blocks = [
    block(
      'dialog',
      'modal',
      { closeText: 'Done', modalQuarlConfig: content },
      { trigger: [block('more', 'label', { labelText: 'More' })] },
    ),
  ];
  for (const [type, config] of Object.entries({ page: { featureId: 'form', data: { type: 'none' } }, quarl: blocks })) {
    await backend.answer({ path: `/configurations/my/form/${type}`, times: 0, body: { config } });
  }
  await signIn(page, backend);
  await expect(page).toHaveURL(dashboard);
  await open(page, '/page/form');
  await page.getByRole('button', { name: 'More' }).click();
  const dialog = page.locator('.solvance-modal');
  await dialog.getByLabel('Name').fill('Ann');
  for (const [opener, list] of [
    [dialog.locator('mp-date-field'), page.locator('ion-datetime')],
    [dialog.getByRole('listbox', { name: 'Colour' }), page.getByRole('option', { name: 'Red' })],
  ]) {
    await opener.click();
    await expect(list).toBeVisible();
    await phone.pressBack();
    await expect(list).toHaveCount(0);
  }
  await phone.pressBack();
  await page.waitForTimeout(500);
  await expect(dialog.getByLabel('Name')).toHaveValue('Ann');
  await dialog.getByRole('button', { name: 'Done' }).click();
  await expect(dialog).toHaveCount(0);
  await phone.pressBack();
  await expect(page).toHaveURL(dashboard);
});

test.describe('on an iPhone', () => {
  test.use({ userAgent: devices['iPhone 13'].userAgent });

  test('a swipe changes the header once it has led back, and not if the member turns back', async ({ page, backend }) => {
    const inHeader = (name: string) => page.locator('.app-header').getByRole('button', { name });
    await signIn(page, backend);
    await page.getByRole('link', { name: 'Tasks' }).click();
    const firstTask = front(page).locator('app-multiline-button').getByRole('link').first();
    await firstTask.click();
    await expect(inHeader('Delete')).toBeVisible();
    await swipeBack(page, { turnBack: true });
    await expect(inHeader('Delete')).toBeVisible();
    await swipeBack(page);
    await expect(inHeader('Add')).toBeVisible();
    await expect(firstTask).toBeFocused();
    await back(page);

    await page.getByRole('link', { name: 'Medications' }).click();
    await expect(inHeader('Ann Lee')).toBeVisible();
    await swipeBack(page, { turnBack: true });
    await inHeader('Ann Lee').click();
    await page.locator('ion-modal').getByText('Mia Lee').click();
    await page.getByRole('button', { name: 'Apply' }).click();
    await expect(inHeader('Mia Lee')).toBeVisible();
    await tapMain(page, 'Manage medications');
    await expect(inHeader('Mia Lee')).toBeHidden();
    await swipeBack(page);
    await expect(inHeader('Mia Lee')).toBeVisible();
  });

  test('a swipe during which the browser steps back to another page leaves that page whole', async ({ page, backend }) => {
    await signIn(page, backend);
    await page.getByRole('link', { name: 'Tasks' }).click();
    await front(page).locator('app-multiline-button').getByRole('link').first().click();
    await back(page);
    // From here, a swipe leads to the dashboard and the browser to the list.
    await page.goForward();
    await swipeBack(page, { meanwhile: () => history.back() });
    await expect(page.getByRole('button', { name: 'Add' })).toBeVisible();
    await expect(front(page)).toContainText('Create task');
  });
});
