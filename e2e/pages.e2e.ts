import type { Page } from '@playwright/test';
import { format, setDate } from 'date-fns';
import { back, type Backend, expect, front, hold, open, pickDay, resize, signIn, test } from './fixtures';

async function configure(backend: Backend, feature: string, blocks: object[], data: object = { type: 'none' }): Promise<void> {
  const answer = (type: string, config: unknown) =>
    backend.answer({ path: `/configurations/my/${feature}/${type}`, times: 0, body: { config } });
  await answer('page', { featureId: feature, data });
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
  await expect(page.getByText("Today's doses")).toBeVisible();
});

for (const start of ['/assets/widgets/', '_icons.svg']) {
  test(`the first dashboard gets over a gap in the network that begins with ${start}`, async ({ page, backend }) => {
    let end: number | undefined;
    await page.route('**', route => {
      if (route.request().url().includes(start)) end ??= Date.now() + 6000;
      return end && Date.now() < end ? route.abort() : route.fallback();
    });
    await signIn(page, backend);
    await expect(page.getByText("Today's doses")).toBeVisible();
    await expect(page.locator('.repeater-widget').getByText('Metformin').first()).toBeVisible();
    const icons = (): Promise<number[]> =>
      page.locator('svg:visible use').evaluateAll(all => all.map(icon => (icon as SVGUseElement).getBBox().width));
    await expect.poll(async () => (await icons()).filter(width => !width)).toEqual([]);
    expect((await icons()).length).toBeGreaterThan(8);
    await expect(page.locator('.tc-maintenance')).toHaveCount(0);
  });
}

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

test('a page that loads its data anew covers nothing when that fails, and waits while it lies behind another', async ({
  page,
  backend,
}) => {
  const data = { type: 'advanced', sources: [{ key: 'news', data: { type: 'api', proxy: 'news' } }] };
  const title = { bindings: { $main: { read: 'news.title' } } };
  const button = { buttonText: 'Write it down', linkType: 'url', bindings: { $main: { read: "'notes'" } } };
  const blocks = [
    { id: 'title', type: 'data-type-label', options: title, items: {} },
    { id: 'notes', type: 'button', options: button, items: {} },
  ];
  await configure(backend, 'news', blocks, data);
  await backend.answer({ path: '/proxy/news', body: { title: 'Free flu shots' } });
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/news');
  await expect(page.getByText('Free flu shots')).toBeVisible();

  const asked = async (): Promise<number> => (await backend.requests()).filter(({ path }) => path.endsWith('/proxy/news')).length;
  const switchApps = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.getByRole('button', { name: 'Write it down' }).click();
  await expect(page.getByText('Free flu shots')).toBeHidden();
  await switchApps();
  await expect(page.getByText('Blood pressure').first()).toBeVisible();
  expect(await asked()).toBe(1);

  await backend.answer({ path: '/proxy/news', status: 503, times: 0 });
  await back(page);
  // More attempts than for a request that the member waits for, after which the app would show its maintenance notice.
  await expect.poll(asked).toBeGreaterThan(6);
  await expect(page.getByText('Free flu shots')).toBeVisible();
  await expect(page.locator('.tc-maintenance')).toHaveCount(0);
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
  const text = `<p><a href="/tasks/list" target="_blank">All tasks</a> <a href="#end">Down</a>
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
    [page.getByRole('link', { name: 'All tasks' }), '**/tasks/list'],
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
  await expect(page.getByRole('button', { name: 'Go' })).toBeHidden();
});

test('a date is picked in a dialog, above which the calendar opens', async ({ page, backend }) => {
  const trigger = [{ id: 'more', type: 'label', options: { labelText: 'More' }, items: {} }];
  const day = { label: 'Day', inputType: 'date', bindings: { $main: { write: 'day' } } };
  const content = [{ id: 'day', type: 'input', options: day, items: {} }];
  await configure(backend, 'dates', [
    { id: 'dialog', type: 'modal', options: { modalQuarlConfig: content }, items: { trigger } },
  ]);
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/dates');
  await page.getByRole('button', { name: 'More' }).click();
  const field = page.locator('.solvance-modal mp-date-field');
  // The calendar must open above the dialog the second time, too.
  for (const date of [10, 20].map(day => setDate(new Date(), day))) {
    await pickDay(page, field, date);
    await expect(field).toContainText(format(date, 'MM/dd/yyyy'));
  }
});

test.describe('a page about one person', () => {
  const block = (id: string, type: string, options: object) => ({ id, type, options, items: {} });
  const link = (text: string, address: string) =>
    block(`to-${text}`, 'button', { buttonText: text, linkType: 'url', bindings: { $main: { read: `'${address}'` } } });
  const about = (person: string) => [
    block('name', 'data-type-label', { bindings: { $main: { read: `${person}name` } } }),
    block('picture', 'image', { bindings: { $main: { read: `${person}picture` } } }),
    block('note', 'input', { label: 'Note', bindings: { $main: { read: `${person}note`, write: 'note' } } }),
  ];
  const answer = (backend: Backend, name: string, how = {}) =>
    backend.answer({ path: `/proxy/people?id=${name}*`, times: 0, body: { name, picture: `/${name}.svg`, note: null }, ...how });

  /** Turns from one person to the next by `turnTo`, past a late answer and a failed one. */
  async function turnPages(page: Page, backend: Backend, turnTo: (name: string) => Promise<void>): Promise<void> {
    await answer(backend, 'Ann');
    await answer(backend, 'Bob');
    await answer(backend, 'Cid');
    const answerForCid = await hold(page, '**/proxy/people?id=Cid*');
    await answer(backend, 'Dan', { status: 500 });
    const shown = front(page);
    const note = shown.getByLabel('Note');
    const heading = shown.locator('[component-id="data-type-label:name"]');
    const expectPageOf = async (name: string) => {
      await expect(heading).toHaveText(name);
      await expect(heading).toBeVisible();
      await expect(shown.locator('img')).toHaveAttribute('src', `/${name}.svg`);
    };
    await turnTo('Ann');
    await expectPageOf('Ann');
    await note.fill('for Ann');

    await shown.getByRole('button', { name: 'Leave' }).click();
    await page.waitForURL('**/notes');
    await page.goBack();
    await expectPageOf('Ann');
    await expect(note).toHaveValue('for Ann');

    await turnTo('Bob');
    await expectPageOf('Bob');
    await expect(note).toHaveValue('');
    await note.fill('for Bob');

    await turnTo('Cid');
    await expect(heading).toBeHidden();
    await expect(note).toBeHidden();
    answerForCid();
    await expectPageOf('Cid');
    await expect(note).toHaveValue('');
    await note.fill('for Cid');

    await turnTo('Dan');
    await expect(heading).toHaveText('');
    await expect(note).toHaveValue('');
    await expect(shown.locator('img')).not.toHaveAttribute('src');
  }

  test('keeps what is typed for this one, and begins anew with the next', async ({ page, backend }) => {
    const person = { type: 'api', proxy: 'people', queryParams: [{ param: 'id', query: 'id' }] };
    const data = { type: 'advanced', sources: [{ key: 'person', data: person }] };
    const links = ['Ann', 'Bob', 'Cid', 'Dan'].map(name => link(`To ${name}`, `page/person?id=${name}`));
    const space = block('space', 'spacer', { padding: '100vh 0 0' });
    await configure(backend, 'person', [...about('person.'), link('Leave', 'notes'), space, ...links], data);
    await signIn(page, backend);
    await page.waitForURL('**/page/dashboard');
    await open(page, '/page/person');
    await turnPages(page, backend, async name => {
      await front(page).getByRole('button', { name }).click();
      const scroller = front(page).locator('ion-content .inner-scroll');
      await expect.poll(() => scroller.evaluate(element => element.scrollTop)).toBe(0);
    });
  });

  test('does so, too, when the person is picked on the page itself', async ({ page, backend }) => {
    const picked = {
      inputType: 'select',
      label: 'Person',
      options: 'Ann\nBob\nCid\nDan',
      bindings: { $main: { write: 'person' } },
    };
    const provider = {
      apiProxy: 'people',
      queryMappings: [{ queryParam: 'id', binding: "output.person ? output.person : ''" }],
      content: about(''),
    };
    const record = block('record', 'data-provider', provider);
    await configure(backend, 'people', [block('person', 'input', picked), record, link('Leave', 'notes')]);
    await signIn(page, backend);
    await page.waitForURL('**/page/dashboard');
    await open(page, '/page/people');
    await turnPages(page, backend, async name => {
      await front(page).getByLabel('Person').click();
      await page.getByRole('option', { name }).click();
    });
  });
});

test('a list of 600 records looks up the category of each among a hundred', async ({ page, backend }) => {
  const records = Array.from({ length: 600 }, (_, id) => ({ id, category: id % 100 }));
  const categories = Array.from({ length: 100 }, (_, id) => ({ id, name: `Category ${id}` }));
  await backend.answer({ path: '/proxy/stock', times: 0, body: { records, categories } });
  const read = "'No. ' & id & ': ' & category";
  const list = {
    dataSource:
      "input.stock.records.($category := category; {'id': id, 'category': $$.input.stock.categories[id = $category].name})",
    content: [{ id: 'line', type: 'data-type-label', options: { bindings: { $main: { read } } }, items: {} }],
  };
  const data = { type: 'advanced', sources: [{ key: 'stock', data: { type: 'api', proxy: 'stock' } }] };
  await configure(backend, 'stock', [{ id: 'list', type: 'repeater', options: list, items: {} }], data);
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/stock');
  await expect(page.getByText('No. 599: Category 99')).toBeAttached();
});

test('a cover that was lost on the way is loaded again', async ({ page, backend }) => {
  const cover = { isBackgroundCover: true, height: '80px', bindings: { $main: { read: "'/assets/icon/favicon.png?cover'" } } };
  await configure(backend, 'cover', [{ id: 'cover', type: 'image', options: cover, items: {} }]);
  await page.route('**/favicon.png?cover', route => route.abort(), { times: 1 });
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  const loaded = page.waitForResponse('**/favicon.png?cover');
  await open(page, '/page/cover');
  await loaded;
  await expect(page.locator('.ostrel-image-widget')).toHaveCSS('background-image', /favicon/);
});

test('the arrow of a card leads back', async ({ page, backend }) => {
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/single-medical-card');
  await front(page).locator('ostrel-app-back-button').click();
  await page.waitForURL('**/page/dashboard');
});

test("yesterday's doses don't stand for those of today, and an ended session leads to the login page", async ({
  page,
  backend,
}) => {
  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  const dose = page.locator('.repeater-widget').getByText('Metformin').first();
  await expect(dose).toBeVisible();
  await backend.answer({ path: '/proxy/medications', times: 0, status: 401 });
  const answer = await hold(page, '**/proxy/medications*');
  await page.clock.setFixedTime(Date.now() + 24 * 60 * 60 * 1000);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(dose).toBeHidden();
  answer();
  await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
});

for (const { held, width, height, top } of [
  { held: 'upright', width: 390, height: 780, top: 47 },
  { held: 'sideways', width: 844, height: 390, top: 0 },
]) {
  test(`on a phone with a notch, held ${held}, pages begin right below the header`, async ({ page, backend }) => {
    await resize(page, width, height);
    await signIn(page, backend);
    await page.waitForURL('**/page/dashboard');
    for (const feature of ['dashboard', 'bulletin-board', 'single-medical-card']) {
      if (!page.url().endsWith(feature)) await open(page, `/page/${feature}`);
      const first = front(page).locator('quarl-renderer').first();
      await expect(first.locator('quarl-block-outlet > *').first()).toBeVisible();
      const header = (await page.locator('app-header ion-toolbar').boundingBox())!;
      const text = (await first
        .getByText(/Good|Bulletin board|Medical card/)
        .first()
        .boundingBox())!;
      expect(header.height).toBe(48 + top);
      expect(text.y - header.height).toBeLessThan(45);
    }
  });
}
