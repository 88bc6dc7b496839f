import type { Locator, Page, Route } from '@playwright/test';
import { addDays, format, subDays } from 'date-fns';
import {
  back,
  choose,
  expect,
  fillInLogin,
  front,
  hold,
  open,
  pickDate,
  resize,
  signIn,
  test,
  turn,
  type Backend,
} from './fixtures';
import { pretendPhone } from './phone';

/** What a form holds, by label: a text or a choice, a day, or the texts that the wheels of a picker are turned to. */
type Fields = Record<string, string | Date | string[]>;

const start = (label: string) => new RegExp(`^${label}`);

function field(page: Page, label: string): Locator {
  const [text, number, picker] = (['textbox', 'spinbutton', 'button'] as const).map(role =>
    front(page).getByRole(role, { name: start(label) }),
  );
  return text.or(number).or(picker);
}

async function fillIn(page: Page, fields: Fields): Promise<void> {
  for (const [label, value] of Object.entries(fields)) {
    if (value instanceof Date) {
      await pickDate(page, label, value);
    } else if (Array.isArray(value)) {
      await field(page, label).click();
      await turn(page, value, value[1].startsWith('times') ? 'OK' : 'Done');
    } else if (await field(page, label).evaluate(({ tagName }) => tagName === 'BUTTON')) {
      await choose(page, start(label), value);
    } else {
      await field(page, label).fill(value);
    }
  }
}

async function expectFilledIn(page: Page, fields: Fields): Promise<void> {
  for (const [label, value] of Object.entries(fields)) {
    if (value instanceof Date) await expect(field(page, label)).toContainText(format(value, 'MM/dd/yyyy'));
    else if (Array.isArray(value))
      await expect(field(page, label)).toContainText(value.join(' ').replace(/^(\d+) (\d\d)/, '$1:$2'));
    else if (await field(page, label).evaluate(({ tagName }) => tagName === 'BUTTON'))
      await expect(field(page, label)).toContainText(value);
    else await expect(field(page, label)).toHaveValue(value);
  }
}

const press = (page: Page, name: string) =>
  front(page).locator('app-bottom-zone [tabindex], button', { hasText: name }).first().click();
const row = (page: Page, text: string) => front(page).locator('app-multiline-button', { hasText: text });

async function go(page: Page, backend: Backend, path: string): Promise<void> {
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, path);
  await expect(page).toHaveURL(new RegExp(`${path}$`));
}

const [soon, later] = [3, 5].map(days => addDays(new Date(), days));
const long = (day: Date): string => format(day, 'MMMM d, yyyy');

interface Form {
  list: string;
  path: string;
  add: string;
  edit: string;
  save: string;
  first: Fields;
  /** What the list shows once the form is saved. */
  listed: string;
  then: Fields;
  relisted: string;
  /** What the details show after the change. */
  details: string[];
}

const forms: Record<string, Form> = {
  'a task': {
    list: '/tasks/list',
    path: '/tasks/add',
    add: 'Add task',
    edit: 'Edit task',
    save: 'Save changes',
    first: { Title: 'Call', Notes: 'Ask for Ann', 'Due date': soon, Time: ['4', '05', 'PM'], Location: 'Home' },
    listed: 'Call',
    then: { Title: 'Visit', Notes: 'Ask for Bob', 'Due date': later, Time: ['9', '30', 'AM'], Location: 'Town' },
    relisted: 'Visit',
    details: [long(later), '9:30 AM', 'Ask for Bob', 'Town'],
  },
  'an appointment': {
    list: '/appointments',
    path: '/appointments/add',
    add: 'Add to appointments',
    edit: 'Edit appointment',
    save: 'Save changes',
    first: {
      Date: soon,
      'Start time': ['4', '05', 'PM'],
      Provider: 'Dr. Berg',
      Duration: '1 hour',
      'Who is it for': 'Mia',
      Reason: 'Ears',
    },
    listed: 'Dr. Berg',
    then: {
      Date: later,
      'Start time': ['9', '30', 'AM'],
      Provider: 'Dr. Thal',
      Duration: '2 hours',
      'Who is it for': 'Robert',
      Reason: 'Eyes',
    },
    relisted: 'Dr. Thal',
    details: [long(later), '9:30 AM', '2hours', 'Robert', 'Eyes'],
  },
  'a medication': {
    list: '/medications/manage',
    path: '/medications/new',
    add: 'Add medication',
    edit: 'Edit medication',
    save: 'Save medication',
    first: {
      Medication: 'Aspirin',
      Dosage: '100',
      Units: 'mg',
      'Who is it for': 'Mia Lee',
      'Start date': soon,
      'Number of days': '10',
      Frequency: ['1', 'times per day'],
      'Time of 1 dose': ['4', '05', 'PM'],
    },
    listed: 'Aspirin, 100 mg',
    then: {
      Medication: 'Cough syrup',
      Dosage: '5',
      Units: 'ml',
      'Who is it for': 'Robert Lee',
      'Start date': later,
      'Number of days': '2',
      Frequency: ['2', 'times per week'],
      'Time of 1 dose': ['9', '30', 'AM'],
      'Day of 1 dose': 'Sunday',
      'Day of 2 dose': 'Friday',
      'Time of 2 dose': ['8', '00', 'PM'],
    },
    relisted: 'Cough syrup, 5 ml',
    details: [`${long(later)} - ${long(addDays(later, 1))}`, 'Twice weekly', '9:30 AM, Sunday', '8:00 PM, Friday', 'Robert Lee'],
  },
  'a note': {
    list: '/notes',
    path: '/notes/add',
    add: 'Add to notes',
    edit: 'Edit note',
    save: 'Save changes',
    first: {
      Title: 'Flu',
      Notes: 'Rest',
      Provider: 'Dr. Berg',
      'Who is it about': 'Mia',
      Diagnosis: 'A',
      'Recommended tests': 'B',
      'Recommended medication': 'C',
      'Recommended treatments': 'D',
    },
    listed: 'Flu',
    then: {
      Title: 'Cold',
      Notes: 'Tea',
      Provider: 'Dr. Thal',
      'Who is it about': 'Robert',
      Diagnosis: 'Mild cold',
      'Recommended tests': 'No test',
      'Recommended medication': 'No pill',
      'Recommended treatments': 'Warm feet',
    },
    relisted: 'Cold',
    details: ['Tea', 'Dr. Thal', 'Robert', 'Mild cold', 'No test', 'No pill', 'Warm feet'],
  },
  'a family member': {
    list: '/account/family-members',
    path: '/account/family-members/add-family-member',
    add: 'Add family member',
    edit: 'Edit family member',
    save: 'Save changes',
    first: {
      'First name': 'Tom',
      'Last name': 'Berg',
      Relationship: 'Child',
      'Date of birth': subDays(new Date(), 3),
      Gender: 'Male',
    },
    listed: 'Tom Berg',
    then: {
      'First name': 'Tina',
      'Last name': 'Thal',
      Relationship: 'Sibling',
      'Date of birth': subDays(new Date(), 5),
      Gender: 'Female',
    },
    relisted: 'Tina Thal',
    details: ['Sibling', format(subDays(new Date(), 5), 'MM/dd/yyyy'), 'Female'],
  },
};

for (const [what, form] of Object.entries(forms)) {
  test(`every field of ${what} is kept when it is added, and when it is changed`, async ({ page, backend }) => {
    await go(page, backend, form.list);
    await open(page, form.path);
    if (what === 'a medication') await front(page).getByText('Number of days').click();
    await fillIn(page, form.first);
    await press(page, form.add);
    await row(page, form.listed).getByRole('link').click();
    await press(page, form.edit);
    await expectFilledIn(page, form.first);
    await fillIn(page, form.then);
    await press(page, form.save);
    await expect(page).not.toHaveURL(/edit/);
    // A task's form leads back to the list.
    if (what !== 'a task') await back(page);
    await row(page, form.relisted).getByRole('link').click();
    for (const text of form.details) await expect(front(page)).toContainText(text);
    await press(page, form.edit);
    await expectFilledIn(page, form.then);
  });
}

test('every field of the personal information is kept', async ({ page, backend }) => {
  const fields: Fields = {
    Address: '12 Elm Road',
    Apartment: '3B',
    City: 'Boston',
    State: 'MA',
    'ZIP code': '02108',
    'Date of birth': new Date(1986, 3, 20),
    Gender: 'Other',
  };
  await go(page, backend, '/account');
  for (const look of [fillIn, expectFilledIn]) {
    await front(page).getByRole('link', { name: 'Ann Lee' }).click();
    await look(page, fields);
    await press(page, 'Save');
    await expect(page).toHaveURL(/account$/);
  }
});

test('an appointment stays where it is when its reason changes in another time zone', async ({ page, backend }) => {
  const loaded = page.waitForResponse(/appointment\?id=dentist/);
  await go(page, backend, '/appointments/edit/dentist');
  const { date } = await (await loaded).json();
  await expect(field(page, 'Reason')).toHaveValue('Dental check-up');
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Tokyo' });
  await field(page, 'Reason').fill('Left molar');
  const change = page.waitForRequest(request => request.method() === 'PATCH');
  await press(page, 'Save changes');
  expect((await change).postDataJSON()).toMatchObject({ title: 'Left molar', date });
});

const cut = async (route: Route): Promise<void> => route.abort('connectionreset');

test.describe('a new task whose answer is lost', () => {
  const older = 'Book a blood test';
  const outcomes = {
    'has been saved': { made: 'at once', tells: 'has been added.', taps: 1 },
    'has not been saved': { made: 'never', tells: 'The task could not be added.', taps: 2 },
    'is saved late': { made: 'late', tells: 'The task could not be added.', taps: 2 },
  };

  for (const [outcome, { made, tells, taps }] of Object.entries(outcomes)) {
    test(`${outcome}, and is there once, beside an older one of that name`, async ({ page, backend }) => {
      await go(page, backend, '/tasks/list');
      await open(page, '/tasks/add');
      await fillIn(page, { Title: older, Notes: 'Again', 'Due date': soon, Time: ['4', '05', 'PM'] });
      let save = async (): Promise<unknown> => undefined;
      await page.route(
        /proxy\/task$/,
        async route => {
          save = () => route.fetch();
          if (made === 'at once') await save();
          await cut(route);
        },
        { times: 1 },
      );
      await press(page, 'Add task');
      await expect(page.getByText(tells)).toBeVisible();
      if (taps > 1) {
        await expect(field(page, 'Notes')).toHaveValue('Again');
        if (made === 'late') await save();
        await field(page, 'Location').fill('Town');
        await press(page, 'Add task');
      }
      await expect(page).toHaveURL(/tasks\/list$/);
      await expect(row(page, older)).toHaveCount(2);
      await row(page, older).last().getByRole('link').click();
      await expect(front(page)).toContainText('Again');
      if (taps > 1) await expect(front(page)).toContainText('Town');
    });
  }
});

test('a note outlives the session that ends before it is saved', async ({ page, backend }) => {
  const signInHere = async (user: string) => {
    const api = `${backend.origin}/api/v1/main-be/osso/dev/login/${user}?useOsso=0&doRedirect=0`;
    const { authToken, refreshToken } = await (await page.request.get(api)).json();
    await open(page, `/login-verify?token=${authToken}&refreshToken=${refreshToken}`);
    await expect(page).toHaveURL(/dashboard$/);
  };
  const begin = async () => {
    await fillIn(page, { Title: 'Flu', Notes: 'Rest', 'Who is it about': 'Mia' });
    await backend.answer({ method: 'POST', path: '/proxy/note', status: 401 });
    await press(page, 'Add to notes');
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
  };
  await go(page, backend, '/notes/add');
  await begin();
  await signInHere('member@acme.example');
  await open(page, '/notes/add');
  await expectFilledIn(page, { Title: 'Flu', Notes: 'Rest', 'Who is it about': 'Mia' });
  await begin();
  await signInHere('federated@partner.example');
  await open(page, '/notes/add');
  await expect(field(page, 'Title')).toHaveValue('');
});

for (const [what, { path, edit, save, person }] of Object.entries({
  'a medication': { path: '/medications/vitamin-d', edit: 'Edit medication', save: 'Save medication', person: 'Robert Lee' },
  'an appointment': { path: '/appointments/view/dentist', edit: 'Edit appointment', save: 'Save changes', person: 'Robert' },
})) {
  test(`the page of ${what} names the person whom the form has just put there`, async ({ page, backend }) => {
    await go(page, backend, path);
    await press(page, edit);
    await fillIn(page, { 'Who is it for': person });
    await press(page, save);
    await expect(front(page).getByText(save)).toHaveCount(0);
    await expect(front(page)).toContainText(person);
  });
}

for (const [what, { list, name, edit, record }] of Object.entries({
  'an appointment': { list: '/appointments', name: 'Dr. Park', edit: 'Edit appointment', record: /appointment\?id/ },
  'a person': { list: '/account/family-members', name: 'Mia Lee', edit: 'Edit family member', record: /family-member\?id/ },
})) {
  test(`a double tap on Back leads from the form of ${what} to the list, though answers are late`, async ({ page, backend }) => {
    await go(page, backend, list);
    await row(page, name).getByRole('link').click();
    await press(page, edit);
    await expect(front(page).getByText('Save changes')).toBeVisible();
    const answer = await hold(page, record);
    await page.getByRole('button', { name: 'Back' }).dblclick();
    await expect(page).toHaveURL(new RegExp(`${list}$`));
    await row(page, name).click({ trial: true });
    answer();
  });
}

test.describe('a form that the end of the session has interrupted in a browser', () => {
  /** Ends the session by itself while the form of a medication is open, and signs somebody in on the identity provider's page. */
  async function interrupt(page: Page, backend: Backend, next: string): Promise<void> {
    await go(page, backend, '/medications/new');
    await front(page).getByText('Number of days').click();
    await fillIn(page, forms['a medication'].first);
    await backend.answer({ method: 'POST', path: '/proxy/medication', status: 401 });
    await press(page, 'Add medication');
    await fillInLogin(page, next);
    await expect(page).toHaveURL(/dashboard$/);
  }
  const stored = (page: Page): Promise<string> => page.evaluate(() => JSON.stringify({ ...sessionStorage }));

  test('comes back after the sign-in', async ({ page, backend }) => {
    await interrupt(page, backend, 'member@acme.example');
    await open(page, '/medications/new');
    await expectFilledIn(page, forms['a medication'].first);
    expect(await stored(page)).not.toContain('Aspirin');
    await press(page, 'Add medication');
    await expect(page.getByText('Medication added')).toBeVisible();
  });

  test('is not left to the next member, nor after a log-out', async ({ page, backend }) => {
    await interrupt(page, backend, 'federated@partner.example');
    await expect(front(page)).toContainText('Fay');
    expect(await stored(page)).not.toContain('Aspirin');

    await interrupt(page, backend, 'member@acme.example');
    expect(await stored(page)).toContain('Aspirin');
    await open(page, '/account');
    await press(page, 'Log out');
    await page.locator('ion-modal').getByRole('button', { name: 'Log out' }).click();
    await expect(page.getByRole('tab', { name: 'Log In' })).toBeVisible();
    expect(await stored(page)).not.toContain('Aspirin');
  });
});

/** Steps back in the history as the phone does, even while something covers the page. */
const stepBack = (page: Page): Promise<void> => page.evaluate(() => history.back());
const loader = (page: Page): Locator => page.locator('ion-loading');

for (const [what, { path, edit, save }] of Object.entries({
  'a task': { path: '/tasks/edit/blood-test', edit: '/proxy/task', save: 'Save changes' },
  'an appointment': { path: '/appointments/edit/dentist', edit: '/proxy/appointment', save: 'Save changes' },
  'a medication': { path: '/medications/edit/vitamin-d', edit: '/proxy/medication', save: 'Save medication' },
  'a note': { path: '/notes/edit/teeth', edit: '/proxy/note', save: 'Save changes' },
  'a family member': {
    path: '/account/family-members/edit-family-member/mia',
    edit: '/proxy/family-member',
    save: 'Save changes',
  },
})) {
  test(`${what} can be changed only when it has come, also when the member comes back`, async ({ page, backend }) => {
    const phone = await pretendPhone(page);
    await go(page, backend, '/account');
    await backend.answer({ path: edit, status: 500 });
    const answer = await hold(page, `**${edit}?id=*`);
    const asked = page.waitForRequest(`**${edit}?id=*`);
    await phone.tapNotification(path);
    await asked;
    await expect(front(page).locator('app-page-subtitle')).toBeVisible();
    await expect(front(page).getByText(save)).toHaveCount(0);
    await phone.tapNotification('/account/select-language');
    await expect(page).toHaveURL(/language$/);
    const refused = page.waitForResponse(`**${edit}?id=*`);
    answer();
    await refused;
    await stepBack(page);
    await expect(front(page).getByText(save)).toBeVisible();
    await expect(front(page).getByRole('textbox').first()).not.toHaveValue('');
  });
}

test.describe('who follows a notification while a page is being saved', () => {
  const write = /\/proxy\/(note|task|appointment)$/;
  const pages = {
    'finds a new note still closed': { list: '/notes', path: '/notes/add', tap: 'Add to notes' },
    'finds a new note saved': { list: '/notes', path: '/notes/add', tap: 'Add to notes', tells: 'Note added' },
    'finds a task still closed': { list: '/tasks/list', path: '/tasks/view/blood-test', tap: 'Mark as done' },
    'finds an appointment saved, though the calendar was not talked about': {
      list: '/appointments',
      path: '/appointments/edit/dentist',
      tap: 'Save changes',
      tells: 'Appointment saved',
    },
  };

  for (const [what, { list, path, tap, tells }] of Object.entries<Record<string, string>>(pages)) {
    test(`${what}, and ends in the list`, async ({ page, backend }) => {
      const phone = await pretendPhone(page);
      await go(page, backend, list);
      await open(page, path);
      if (path.endsWith('add')) await fillIn(page, { Title: 'Ears', Notes: 'Rest' });
      const answer = await hold(page, write);
      await press(page, tap);
      if (list === '/appointments') await expect(page.getByRole('button', { name: 'Not now' })).toBeVisible();
      await phone.tapNotification('/account');
      await expect(page).toHaveURL(/account$/);
      if (tells) {
        answer();
        await expect(page.getByText(tells)).toBeVisible();
        await expect(page).toHaveURL(/account$/);
      }
      await stepBack(page);
      if (!tells) await expect(loader(page)).toBeVisible();
      answer();
      await expect(page).toHaveURL(new RegExp(`${list}$`));
      await expect(loader(page)).toHaveCount(0);
      const sent = (await backend.requests()).filter(request => request.method !== 'GET' && write.test(request.path));
      expect(sent).toHaveLength(1);
    });
  }
});

test('a half-written note outlives a notification to the list that lies under it', async ({ page, backend }) => {
  const phone = await pretendPhone(page);
  await go(page, backend, '/account');
  const follow = async (path: string): Promise<void> => {
    await phone.tapNotification(path);
    await expect(page).toHaveURL(new RegExp(`${path}$`));
    await expect(page.locator('.ion-page-invisible')).toHaveCount(0);
  };
  await follow('/notes');
  await follow('/notes/add');
  await fillIn(page, { Title: 'Ears', Notes: 'Rest' });
  await follow('/notes');
  await expect(page.locator('app-note-edit')).toHaveCount(0);
  await stepBack(page);
  await expectFilledIn(page, { Title: 'Ears', Notes: 'Rest' });
  await press(page, 'Add to notes');
  await expect(page).toHaveURL(/notes$/);
  await expect(row(page, 'Ears')).toHaveCount(1);
});

test('what was typed into a form long ago never covers what has been saved since', async ({ page, backend }) => {
  const phone = await pretendPhone(page);
  await go(page, backend, '/notes');
  const edit = async (title: string): Promise<void> => {
    await row(page, 'Teeth').getByRole('link').click();
    await press(page, 'Edit note');
    await fillIn(page, { Title: title });
  };
  await edit('Teeth long ago');
  await phone.tapNotification('/notes');
  await expect(page.locator('app-note-edit')).toHaveCount(0);
  await edit('Teeth now');
  await press(page, 'Save changes');
  await expect(page).toHaveURL(/details\/teeth$/);
  await back(page);
  await stepBack(page);
  await expect(page).toHaveURL(/edit\/teeth$/);
  await expectFilledIn(page, { Title: 'Teeth now' });
});

for (const [what, { from, enter, write, label, save, tells }] of Object.entries({
  'a note': {
    from: '/notes/details/teeth',
    enter: (page: Page) => press(page, 'Edit note'),
    write: '/proxy/note',
    label: 'Title',
    save: 'Save changes',
    tells: 'The note could not be saved.',
  },
  'the personal information': {
    from: '/account',
    enter: (page: Page) => front(page).getByRole('link', { name: 'Ann Lee' }).click(),
    write: '/person-profile/update/metadata',
    label: 'Address',
    save: 'Save',
    tells: 'Something went wrong. Please try again.',
  },
})) {
  for (const [who, leaves] of [
    ['stays on', false],
    ['leaves', true],
  ] as const) {
    test(`who ${who} ${what} while an outage prevents the change is told after that, and finds the text`, async ({
      page,
      backend,
    }) => {
      await go(page, backend, from);
      await enter(page);
      await fillIn(page, { [label]: 'Ears' });
      await backend.answer({ method: 'PATCH', path: write, status: 503, times: 5 });
      await press(page, save);
      await expect(loader(page)).toBeVisible();
      if (leaves) {
        await stepBack(page);
        await expect(page).toHaveURL(new RegExp(`${from}$`));
      }
      await page.getByRole('button', { name: 'Retry Connection' }).click();
      await expect(page.getByText(tells)).toBeVisible();
      if (leaves) await enter(page);
      await expectFilledIn(page, { [label]: 'Ears' });
    });
  }
}

test('a half-written note outlives a reload, also without a network, until it is saved', async ({ page, backend, context }) => {
  const begin = async (): Promise<void> => {
    await fillInLogin(page, 'member@acme.example');
    await expect(page).toHaveURL(/dashboard$/);
    await open(page, '/notes/add');
  };
  await go(page, backend, '/notes/add');
  await fillIn(page, { Title: 'Ears', Notes: 'Rest' });
  await page.reload();
  await begin();
  await expectFilledIn(page, { Title: 'Ears', Notes: 'Rest' });
  await context.setOffline(true);
  await press(page, 'Add to notes');
  await expect(page.getByRole('button', { name: 'Retry Connection' })).toBeVisible();
  await context.setOffline(false);
  await page.reload();
  await begin();
  await expectFilledIn(page, { Title: 'Ears', Notes: 'Rest' });
  await press(page, 'Add to notes');
  await expect(page.getByText('Note added')).toBeVisible();
  await page.reload();
  await begin();
  await expectFilledIn(page, { Title: '', Notes: '' });
});

test('a new note is there once, however often it is added as an outage ends', async ({ page, backend }) => {
  await go(page, backend, '/notes');
  const known = page.waitForResponse(/proxy\/notes/);
  await open(page, '/notes/add');
  await known;
  await fillIn(page, { Title: 'Ears', Notes: 'Rest' });
  await backend.answer({ method: 'POST', path: '/proxy/note', status: 503, times: 5 });
  // The answer comes late, and doesn't tell the id of the note.
  await page.route(/proxy\/note$/, async route => {
    const response = await route.fetch();
    if (!response.ok()) return route.fulfill({ response });
    await page.waitForTimeout(800);
    await route.fulfill({ body: 'OK' });
  });
  const { x, y } = (await front(page).locator('app-bottom-zone [tabindex]').boundingBox())!;
  await press(page, 'Add to notes');
  await page.getByRole('button', { name: 'Retry Connection' }).click();
  await expect(async () => {
    await page.mouse.click(x + 50, y + 20);
    expect(page.url()).toMatch(/notes$/);
  }).toPass({ intervals: [10] });
  await expect(row(page, 'Ears')).toHaveCount(1);
});

test.describe('a note whose answer is lost', () => {
  async function write(page: Page, title: string): Promise<void> {
    const known = page.waitForResponse(/proxy\/notes/);
    await open(page, '/notes/add');
    await known;
    await fillIn(page, { Title: title, Notes: `About ${title}` });
    await press(page, 'Add to notes');
    await expect(loader(page)).toBeVisible();
  }

  /** Stores the note "Ears". The answer is held back until the returned function lets the request fail. */
  async function start(page: Page, backend: Backend): Promise<() => void> {
    await go(page, backend, '/notes');
    let lose = () => {};
    const lost = new Promise<void>(done => (lose = done));
    const answer = async (route: Route): Promise<void> => {
      await route.fetch();
      await lost;
      await cut(route);
    };
    await page.route(/proxy\/note$/, answer, { times: 1 });
    await write(page, 'Ears');
    return lose;
  }

  test('cannot be changed while it is looked for', async ({ page, backend }) => {
    const lose = await start(page, backend);
    const find = await hold(page, /proxy\/notes/);
    const looked = page.waitForRequest(/proxy\/notes/);
    lose();
    await looked;
    await expect(field(page, 'Title').click({ trial: true, timeout: 1000 })).rejects.toThrow();
    find();
    await expect(page).toHaveURL(/notes$/);
    await expect(row(page, 'Ears')).toHaveCount(1);
  });

  test('is in the form again each time that the member has looked for it, if the app cannot', async ({ page, backend }) => {
    await go(page, backend, '/notes');
    await page.route(/proxy\/notes/, route => route.fulfill({ status: 500 }));
    await press(page, 'Create note');
    const text = { Title: 'Ears', Notes: 'About Ears' };
    await fillIn(page, text);
    await page.route(/proxy\/note$/, cut);
    await press(page, 'Add to notes');
    const asks = page.getByText('Please look for it before you add it again.');
    await expect(asks).toBeVisible();
    await page.unrouteAll();
    // A refusal of the next try doesn't tell what became of the first.
    await backend.answer({ method: 'POST', path: '/proxy/note', status: 500 });
    await press(page, 'Add to notes');
    await expect(page.getByText('The note could not be added.')).toBeVisible();
    for (const _ of ['once', 'twice']) {
      await back(page);
      await expect(row(page, 'Mia’s teeth')).toBeVisible();
      await press(page, 'Create note');
      await expectFilledIn(page, text);
    }
    await press(page, 'Add to notes');
    await expect(row(page, 'Ears')).toHaveCount(1);
  });

  test('is not replaced by the next one', async ({ page, backend }) => {
    const lose = await start(page, backend);
    await stepBack(page);
    await write(page, 'Eyes');
    lose();
    await expect(page).toHaveURL(/notes$/);
    for (const title of ['Ears', 'Eyes']) {
      await row(page, title).getByRole('link').click();
      await expect(front(page)).toContainText(`About ${title}`);
      await back(page);
    }
  });
});

test('a record that is changed again before its first change is stored keeps both', async ({ page, backend }) => {
  await go(page, backend, '/notes/details/teeth');
  await press(page, 'Edit note');
  await fillIn(page, { Title: 'Ears' });
  const answer = await hold(page, /proxy\/note$/);
  await press(page, 'Save changes');
  await stepBack(page);
  await press(page, 'Edit note');
  await expect(page).toHaveURL(/edit\/teeth$/);
  await expect(loader(page)).toBeVisible();
  await expect(field(page, 'Title')).toHaveCount(0);

  // The member can leave the closed form meanwhile.
  await stepBack(page);
  await expect(page).toHaveURL(/details\/teeth$/);
  await press(page, 'Edit note');
  answer();
  await fillIn(page, { Provider: 'Dr. Berg' });
  await press(page, 'Save changes');
  await expect(page).toHaveURL(/details\/teeth$/);
  for (const text of ['Ears', 'Dr. Berg']) await expect(front(page)).toContainText(text);
});

test('personal information that is changed again before its first change is stored keeps both', async ({ page, backend }) => {
  await go(page, backend, '/account');
  const openDetails = () => front(page).getByRole('link', { name: 'Ann Lee' }).click();
  await openDetails();
  await fillIn(page, { Address: '12 Elm Road' });
  const answer = await hold(page, '**/person-profile/update/metadata');
  await press(page, 'Save');
  await stepBack(page);
  await openDetails();
  await fillIn(page, { City: 'Boston' });
  await press(page, 'Save');
  answer();
  await expect(page).toHaveURL(/account$/);
  await openDetails();
  await expectFilledIn(page, { Address: '12 Elm Road', City: 'Boston' });
});

test('saving a task leads to the list, also from a form that a link has opened', async ({ page, backend }) => {
  await go(page, backend, '/tasks/edit/blood-test');
  await expect(field(page, 'Title')).toHaveValue('Book a blood test');
  await press(page, 'Save changes');
  await expect(page).toHaveURL(/tasks\/list$/);
  await expect(row(page, 'Book a blood test')).toBeVisible();
  await back(page);
  await expect(page).toHaveURL(/dashboard$/);
});

test('a form whose list of people is refused can ask for it again', async ({ page, backend }) => {
  for (const path of ['/appointments/edit/dentist', '/medications/edit/vitamin-d', '/notes/edit/teeth']) {
    await backend.answer({ path: '/proxy/family-members', status: 500 });
    await go(page, backend, path);
    await press(page, 'Try again');
    await expect(field(page, 'Who is it')).toContainText('Mia');
    await expect(front(page).getByText('Try again')).toHaveCount(0);
  }
});

test.describe('on a phone held sideways', () => {
  test.use({ hasTouch: true });

  const scrolls: Record<string, (page: Page) => Promise<void>> = {
    async 'the wheel'(page) {
      await page.mouse.move(330, 240);
      await page.mouse.wheel(0, 200);
    },
    async 'a finger'(page) {
      const devtools = await page.context().newCDPSession(page);
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
        devtools.send('Input.dispatchTouchEvent', { type, touchPoints: heights.map(y => ({ x: 330, y })) });
      await touch('touchStart', 240);
      for (const y of [200, 160, 120, 80]) await touch('touchMove', y);
      await touch('touchEnd');
    },
  };
  for (const [by, scroll] of Object.entries(scrolls)) {
    test(`${by} brings up "Done" below the calendar`, async ({ page, backend }) => {
      await go(page, backend, '/medications/new');
      await resize(page, 667, 320);
      await field(page, 'Start date').click();
      const done = page.getByRole('button', { name: 'Done' });
      await expect(async () => {
        await scroll(page);
        await expect(done).toBeInViewport({ ratio: 1, timeout: 1000 });
      }).toPass();
      await done.click();
      await expect(field(page, 'Start date')).toContainText(format(new Date(), 'MM/dd/yyyy'));
    });
  }
});
