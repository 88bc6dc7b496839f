import type { Page } from '@playwright/test';
import { type Backend, enterCode, expect, logIn, PASSWORD, test } from './fixtures';

async function enterCompany(page: Page, code: string): Promise<void> {
  await page.goto('/');
  await page.getByLabel('Company code').fill(code);
  await page.getByRole('button', { name: 'Verify' }).click();
}

async function enterEmail(page: Page, email: string): Promise<void> {
  await page.getByLabel('Email address').last().fill(email);
  await page.getByRole('checkbox').check();
  await page.getByRole('button', { name: 'Continue' }).click();
}

async function enterNames(page: Page, firstName: string, lastName: string): Promise<void> {
  await page.getByLabel('First name').fill(firstName);
  await page.getByLabel('Last name').fill(lastName);
  await page.getByRole('button', { name: 'Continue' }).last().dblclick();
}

async function choosePassword(page: Page, password = PASSWORD): Promise<void> {
  await page.getByLabel('Password', { exact: true }).first().fill(password);
  await page.getByLabel('Confirm Password', { exact: true }).first().fill(password);
  await page.getByRole('button', { name: 'Continue' }).last().click();
}

const sent = async (backend: Backend, path: string) =>
  (await backend.requests()).filter(request => request.path === path).at(-1)?.body as Record<string, unknown> | undefined;

test('takes an employee from the company code to the dashboard, with the documents accepted on the way', async ({
  page,
  backend,
}) => {
  await enterCompany(page, ' ACME ');
  await expect(page.getByText('Acme Retail')).toBeVisible();
  await page.getByRole('link', { name: 'Terms of Use' }).click();
  await expect(page.locator('app-document')).toContainText('These terms apply');
  await page.goBack();
  await enterEmail(page, 'Zoe@acme.example');
  await enterNames(page, 'Zoe ', 'Ray');
  await expect(page.getByText('Set your password')).toBeVisible();
  await choosePassword(page);
  await expect(page.getByText('Almost there!')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/registration/names');

  await page.goto((await backend.outbox())[0].link ?? '');
  await page.getByRole('button', { name: 'Log In' }).click();
  await logIn(page, 'zoe@acme.example');
  await page.getByRole('button', { name: 'Send Code' }).click();
  await enterCode(page, '246810');
  await expect(page).toHaveURL(/\/page\/dashboard$/);
  await expect(page.getByText(', Zoe')).toBeVisible();
  const profiles = (await backend.requests()).filter(({ path }) => path === '/proxy/create-onboarding-profile');
  expect(profiles).toHaveLength(1);
  expect(profiles[0].body).toMatchObject({
    variation: 'US:ACME',
    metadata: {
      acceptedDocs: [
        { type: 'terms-of-use', version: '3', country: 'US' },
        { type: 'privacy-policy', version: '2', country: 'US' },
      ],
    },
  });
});

test('goes on where the back end answers with a plain "OK"', async ({ page }) => {
  await page.route(/create-onboarding-profile$|osso\/registration$/, async route => {
    await route.fetch();
    await route.fulfill({ body: 'OK' });
  });
  await enterCompany(page, 'ACME');
  await enterEmail(page, 'zoe@acme.example');
  await enterNames(page, 'Zoe', 'Ray');
  await choosePassword(page);
  await expect(page.getByText('Almost there!')).toBeVisible();
});

test('begins right below the header, which leaves room for the notch', async ({ page }) => {
  await enterCompany(page, 'ACME');
  const header = page.locator('app-header ion-header');
  const title = page.getByRole('heading', { name: 'What is your email address?' });
  await expect(header).toHaveCSS('height', '95px');
  await expect.poll(async () => (await title.boundingBox())!.y).toBeLessThan(95 + 24);
});

test('no message below a field moves the page', async ({ page }) => {
  const expectSteady = async (step: string, label: string, text: string): Promise<void> => {
    const form = page.locator(step).locator('form');
    const top = () => form.getByRole('button', { name: 'Continue' }).evaluate((button: HTMLElement) => button.offsetTop);
    const field = form.getByLabel(label);
    await expect(field).toBeVisible();
    const before = await top();
    await field.fill(text);
    await field.blur();
    await expect(form.getByText(/invalid|letters only/)).toBeVisible();
    expect(await top()).toBe(before);
  };
  await enterCompany(page, 'ACME');
  await expect(page.getByText('Acme Retail')).toBeVisible();
  // The links to the documents come late, and add a line of text.
  await expect(page.getByRole('link', { name: 'Terms of Use' })).toBeVisible();
  await expectSteady('app-registration-enter-email', 'Email address', 'zoe@acme');
  await enterEmail(page, 'zoe@acme.example');
  await expectSteady('app-enter-name-page', 'First name', 'Zoe1');
});

test('leads every company code its own way', async ({ page }) => {
  await enterCompany(page, 'NOBODY');
  await expect(page.getByText('We don’t know this company code.')).toBeVisible();
  await enterCompany(page, 'EMPTY');
  await expect(page.getByRole('alert')).toHaveText('We don’t know this company code. Please check it and try again.');
  await expect(page).toHaveURL('/');

  await enterCompany(page, 'PLAIN');
  await expect(page.getByRole('checkbox')).toBeDisabled();
  await page.getByLabel('Email address').last().fill('zoe@plain.example');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('What is your name?')).toBeVisible();

  await page.evaluate(() => localStorage.clear());
  await enterCompany(page, 'SSO');
  await expect(page).toHaveURL(/\/page\/dashboard$/);
});

test('begins again after a reload, which forgets the answers', async ({ page }) => {
  await enterCompany(page, 'ACME');
  await expect(page.getByText('Acme Retail')).toBeVisible();
  for (const address of ['/registration', '/registration/names', '/registration/custom']) {
    await page.goto(address);
    await expect(page).toHaveURL('/');
  }
});

test("registers employees whom their company knows on the company's own page", async ({ page, backend }) => {
  const confirm = page.getByRole('button', { name: 'Continue' }).first();
  const email = page.getByLabel('Email address').last();
  await enterCompany(page, 'CUSTOM');
  await page.getByRole('checkbox').check();
  await email.fill('typo');
  await page.getByLabel('Employee number').fill('E999');
  await expect(confirm).toBeDisabled();
  await page.getByRole('button', { name: 'Date of birth' }).click();
  await page
    .locator('ion-datetime')
    .getByRole('button', { name: /^Today/ })
    .click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByText('Please enter a whole email address.')).toBeVisible();
  await expect(confirm).toBeDisabled();
  await email.fill('erin@custom.example');
  await confirm.click();
  await expect(page.getByText('We could not find you.')).toBeVisible();

  await page.getByLabel('Employee number').fill('E100');
  await confirm.click();
  await expect(page.getByText('Set your password')).toBeVisible();
  expect(await sent(backend, '/proxy/create-onboarding-profile')).toMatchObject({
    metadata: {
      firstName: 'Erin',
      lastName: 'Vale',
      gender: 'female',
      employeeNumber: 'E100',
      dob: expect.stringMatching(/^20/),
    },
  });
});

test('refuses addresses that are taken, foreign or not welcome', async ({ page }) => {
  await enterCompany(page, 'ACME');
  await enterEmail(page, 'member@acme.example');
  await expect(page.getByText('There is already an account with this email address.')).toBeVisible();
  await enterEmail(page, 'zoe@refused.example');
  await expect(page.getByText('Please use the email address that your company gave you.')).toBeVisible();
  await enterEmail(page, 'blocked@acme.example');
  await expect(page.getByText('The account for blocked@acme.example is invalid.')).toBeVisible();
  await page.getByRole('button', { name: 'Register' }).click();
  await expect(page.getByText('What is your email address?')).toBeVisible();
});

test('takes over what an invitation knows, and passes on what only the back end understands', async ({ page, backend }) => {
  const invitation = { firstName: 'Jo', lastName: 'Kern', username: 'jo@acme.example', country: 'germany', campaign: 'spring' };
  await page.goto(`/osso/registration?${new URLSearchParams({ ...invitation, language: 'German (Germany)', empty: '' })}`);
  await expect(page).toHaveURL(/\/osso\/registration$/);
  await expect(page.getByLabel('Email')).toHaveValue('jo@acme.example');
  await page.getByRole('checkbox').check();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByLabel('Last Name')).toHaveValue('Kern');
  await page.getByRole('button', { name: 'Continue' }).click();

  await backend.answer({ path: '/osso/registration', status: 400, body: { message: 'INVALID_COUNTRY_KEY' } });
  await choosePassword(page);
  await expect(page.getByText('Could not complete. Incorrect country selection.')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Almost there!')).toBeVisible();
  expect(await sent(backend, '/osso/registration')).toEqual({
    firstName: 'Jo',
    lastName: 'Kern',
    countryCode: 'DE',
    languageCode: 'de-DE',
    username: 'jo@acme.example',
    password: PASSWORD,
    confirmPassword: PASSWORD,
    additionalData: { campaign: 'spring' },
  });
});

test('speaks the language of the newcomer, also when it refuses them', async ({ page, backend }) => {
  await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
  await page.goto('/');
  await page.getByLabel('Unternehmenscode').fill('PLAIN');
  await page.getByRole('button', { name: 'Prüfen' }).click();
  const next = page.getByRole('button', { name: 'Weiter' }).last();
  await page.getByLabel('E-Mail-Adresse').last().fill('jan@plain.example');
  await next.click();
  await page.getByLabel('Vorname').fill('Jan');
  await page.getByLabel('Nachname').fill('Kern');
  await next.click();
  await page.getByLabel('Passwort', { exact: true }).first().fill(PASSWORD);
  await page.getByLabel('Passwort wiederholen').first().fill(PASSWORD);
  await backend.answer({ path: '/osso/registration', status: 500 });
  await next.click();
  await expect(page.getByText('Das hat leider nicht geklappt.')).toBeVisible();
  await next.click();
  await expect(page.getByText('Fast geschafft!')).toBeVisible();
});

for (const { id, text } of [
  { id: 'expired', text: 'The registration link has expired.' },
  { id: 'broken', text: 'We were unable to process your request' },
  { id: 'guessed', text: 'This Registration Validation Link is invalid' },
]) {
  test(`says what is wrong with the ${id} link of a mail`, async ({ page }) => {
    await page.goto(`/osso/registration/verify?VerificationID=${id}`);
    await expect(page.getByText(text)).toBeVisible();
  });
}
