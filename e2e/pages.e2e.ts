import { type Backend, expect, open, signIn, test } from './fixtures';

async function configure(backend: Backend, feature: string, blocks: object[]): Promise<void> {
  const answer = (type: string, config: unknown) =>
    backend.answer({ path: `/configurations/my/${feature}/${type}`, times: 0, body: { config } });
  await answer('page', { featureId: feature, data: { type: 'none' } });
  await answer('quarl', blocks);
}

test('the dashboard greets the member, shows the doses of today and leads to the features', async ({ page, backend }) => {
  const bundles: string[] = [];
  page.on('response', answer => {
    if (answer.ok() && answer.url().includes('/assets/widgets/')) bundles.push(answer.url());
  });
  await signIn(page, backend);
  await expect(page.getByText(/^Good (morning|afternoon|evening), Ann$/)).toBeVisible();
  await expect(page.locator('.repeater-widget').getByText('Metformin').first()).toBeVisible();
  await expect(page.getByRole('link', { name: 'Medications' })).toBeVisible();

  // A dose that is taken on another screen is ticked off here, too.
  await expect(page.locator('[component-id="icon:dose-taken"] svg')).toHaveCount(0);
  await backend.answer({ path: '/proxy/medications', body: { medications: [{ _id: 'a', name: 'Ibuprofen', status: 'TAKEN' }] } });
  await page.getByRole('tab', { name: 'Bulletin board' }).click();
  await page.waitForURL('**/bulletin-board');
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await expect(page.locator('.repeater-widget').getByText('Ibuprofen')).toBeVisible();
  await expect(page.locator('[component-id="icon:dose-taken"] svg')).toHaveCount(1);

  expect(bundles.length).toBeGreaterThan(0);
  expect(new Set(bundles).size).toBe(bundles.length);
});

test('the dashboard recovers from a refused list of blocks, and from a block that was lost on the way', async ({
  page,
  backend,
}) => {
  await backend.answer({ path: '/widget/manifest', status: 500, times: 2 });
  await page.route('**/label-widget*', route => route.abort(), { times: 1 });
  await signIn(page, backend);
  await expect(page.getByText("Today's doses")).toBeVisible({ timeout: 25_000 });
});

test('the fields of a form check each other, and its button acts', async ({ page, backend }) => {
  const same = 'value != output.email';
  await configure(backend, 'form', [
    { id: 'email', type: 'input', options: { label: 'E-mail', bindings: { $main: { write: 'email' } } }, items: {} },
    {
      id: 'again',
      type: 'input',
      options: {
        label: 'E-mail again',
        validationErrorTextMap: { same: 'Not the same' },
        bindings: { $main: { write: 'again', writeValidations: { same } } },
      },
      items: {},
    },
    {
      id: 'send',
      type: 'button',
      options: {
        buttonText: 'Send',
        linkType: 'url',
        bindings: {
          $main: { read: "'page/dashboard'" },
          $secondary: { read: { source: 'CombinedModel', query: '$not(form.again.`$main`.valid and output.again)' } },
        },
      },
      items: {},
    },
  ]);
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/form');

  const send = page.getByRole('button', { name: 'Send' });
  await page.getByLabel('E-mail', { exact: true }).fill('ann@acme.example');
  await page.getByLabel('E-mail again').fill('ann@acme');
  await page.getByLabel('E-mail again').blur();
  await expect(page.getByText('Not the same')).toBeVisible();
  await expect(send).toBeDisabled();

  await page.getByLabel('E-mail again').fill('ann@acme.example');
  await expect(page.getByText('Not the same')).toBeHidden();
  await page.getByLabel('E-mail', { exact: true }).fill('lee@acme.example');
  await expect(page.getByText('Not the same')).toBeVisible();
  await page.getByLabel('E-mail', { exact: true }).fill('ann@acme.example');
  await expect(page.getByText('Not the same')).toBeHidden();
  await send.click();
  await page.waitForURL('**/page/dashboard');
});

test('a page that the back end does not know says so', async ({ page, backend }) => {
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/nowhere');
  await expect(page.getByText('Page not found')).toBeVisible();
});

test('a page as high as the screen ends where the screen does, below the bar of the app', async ({ page, backend }) => {
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/welcome');
  await expect(page.getByText('Brought to you by your employer.')).toBeInViewport({ ratio: 1 });
});

test('members read the bulletin board, topic by topic', async ({ page, backend }) => {
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/bulletin-board');
  const flu = page.getByRole('button', { name: 'Free flu shots in October' });
  await flu.click();
  await expect(page.getByText('A nurse visits every office')).toBeVisible();
  await expect(page.getByText('Ask your HR team')).toBeVisible();

  await page.getByRole('button', { name: 'Company', exact: true }).click();
  await expect(flu).toBeHidden();
  await expect(page.getByRole('button', { name: 'Company bikes' })).toBeVisible();

  await page.getByRole('button', { name: '2 / 2' }).click();
  await expect(page.getByText('Sleep better')).toBeInViewport({ ratio: 1 });
});

test("links to pages of the app keep the member signed in, and other links are the browser's", async ({ page, backend }) => {
  const text = `<p><a href="/tasks/list" target="_blank">Tasks</a> <a href="#end">Down</a>
    <a href="/solvance-assets/icons/system_icons.svg" target="_blank">File</a></p>
    <div style="height: 1000px"></div><p id="end">The end</p>`;
  const picture = {
    actionUrl: 'appointments',
    width: '50px',
    height: '50px',
    bindings: { $main: { read: "'/assets/none.png'" } },
  };
  const button = { buttonText: 'Sale', linkType: 'url', bindings: { $main: { read: "'notes?search=50% off'" } } };
  await configure(backend, 'links', [
    { id: 'picture', type: 'image', options: picture, items: {} },
    { id: 'sale', type: 'button', options: button, items: {} },
    { id: 'text', type: 'text', options: { text }, items: {} },
  ]);
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');

  for (const [link, address] of [
    [page.getByRole('link', { name: 'Tasks' }), '**/tasks/list'],
    [page.locator('.ostrel-image-widget img'), '**/appointments'],
    [page.getByRole('button', { name: 'Sale' }), '**/notes?search=50%25%20off'],
  ] as const) {
    await open(page, '/page/links');
    await link.click();
    await page.waitForURL(address);
  }
  await open(page, '/page/links');
  await page.getByRole('link', { name: 'Down' }).click();
  await expect(page.getByText('The end')).toBeInViewport();
  const file = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'File' }).click();
  await expect(await file).toHaveURL(/system_icons/);
  await expect(page).toHaveURL(/page\/links/);
});

test('a dialog opens by keyboard, and closes with the page that a button in it leads away from', async ({ page, backend }) => {
  const button = { linkType: 'url', buttonText: 'Go', bindings: { $main: { read: "'page/dashboard'" } } };
  const trigger = [{ id: 'more', type: 'label', options: { labelText: 'More' }, items: {} }];
  const content = [{ id: 'go', type: 'button', options: button, items: {} }];
  await configure(backend, 'dialog', [
    { id: 'dialog', type: 'modal', options: { modalQuarlConfig: content }, items: { trigger } },
  ]);
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/dialog');
  await page.getByRole('button', { name: 'More' }).press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: 'Go' }).click();
  await page.waitForURL('**/page/dashboard');
  await expect(page.getByRole('dialog')).toBeHidden();
});
