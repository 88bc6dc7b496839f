import type { Locator, Page } from '@playwright/test';
import { addDays, format, subDays } from 'date-fns';
import { back, choose, expect, front, open, pickDate, signIn, tapMain, test, turn, type Backend } from './fixtures';

const yesterday = () => subDays(new Date(), 1);

const weekday = (time: number, timeZone: string) => new Date(time).toLocaleDateString('en', { timeZone, weekday: 'short' });

const row = (page: Page, text: string): Locator => front(page).locator('app-multiline-button', { hasText: text });
const dose = (page: Page, name: string): Locator => front(page).getByRole('checkbox', { name });
/** Ticks a dose, and waits until the doses left have been counted again. */
async function tick(page: Page, one: Locator): Promise<void> {
  const counted = page.waitForResponse(/event-status/).then(() => page.waitForResponse(/by-family/));
  await one.click();
  await counted;
}

async function openMedications(page: Page, backend: Backend): Promise<void> {
  await signIn(page, backend);
  await page.getByRole('link', { name: /^(Medications|Medikamente)$/ }).click();
  await expect(dose(page, 'Metformin').first()).toBeVisible();
}

/** Adds a medication, from the day's page on, that is taken for ten days at 8, 2:30 and 8. */
async function addThreeADay(page: Page, name: string, dosage: string, firstDay: Date, person = 'Myself'): Promise<void> {
  await tapMain(page, 'Manage medications');
  await tapMain(page, 'Add medication');
  await page.getByLabel('Medication').fill(name);
  await page.getByLabel('Dosage').fill(dosage);
  await choose(page, /Who is it for/, person);
  await pickDate(page, 'Start date', firstDay);
  await page.getByText('Number of days').click();
  await page.getByRole('spinbutton', { name: 'Number of days' }).fill('10');
  await page.getByRole('button', { name: /Frequency/ }).click();
  await turn(page, ['3', 'times per day'], 'OK');
  for (const [index, time] of [
    ['8', '00', 'AM'],
    ['2', '30', 'PM'],
    ['8', '00', 'PM'],
  ].entries()) {
    await page.getByRole('button', { name: `Time of ${index + 1} dose` }).click();
    await turn(page, time, 'Done');
  }
  await front(page).getByRole('button', { name: 'Add medication' }).click();
  await expect(page.getByText('Medication added')).toBeVisible();
}

/** Opens the page of yesterday's month. */
async function openMonth(page: Page): Promise<void> {
  await front(page).getByText('Past').click();
  const month = row(page, format(yesterday(), 'MMMM'));
  await month.getByRole('link').click();
  await expect(front(page).getByRole('heading').first()).toHaveText(format(yesterday(), 'MMMM yyyy'));
}

test('a plan of three doses a day turns up in the day, the past and the month', async ({ page, backend }) => {
  await openMedications(page, backend);
  await addThreeADay(page, 'Amoxiclav', '1,000.5', subDays(new Date(), 3));

  await row(page, 'Amoxiclav, 1000.5 mg').getByRole('link').click();
  const [first, last] = [subDays(new Date(), 3), addDays(new Date(), 6)].map(day => format(day, 'MMMM d, yyyy'));
  await expect(front(page)).toContainText(`${first} - ${last}`);
  await back(page);
  await back(page);

  await expect(front(page).getByRole('heading')).toHaveText(['Medications', '8:00 am', '2:30 pm', '8:00 pm']);
  const noon = dose(page, 'Amoxiclav').nth(1);
  for (const taken of [true, false, true]) {
    await noon.click();
    await expect(noon).toBeChecked({ checked: taken });
  }
  await front(page).getByText('Past').click();
  await expect(front(page).getByRole('heading', { name: format(yesterday(), 'EEEE, MMMM d') })).toBeVisible();
  await tick(page, dose(page, 'Amoxiclav').first());
  await front(page).getByText('Today').click();
  await expect(noon).toBeChecked();
  await front(page).getByText('Past').click();
  await expect(dose(page, 'Amoxiclav').first()).toBeChecked();

  await openMonth(page);
  await expect(dose(page, 'Amoxiclav').first()).toBeVisible();
});

test('doses are ticked for each member of the family, until nobody has any left', async ({ page, backend }) => {
  await openMedications(page, backend);
  await addThreeADay(page, 'Cough syrup', '5', yesterday(), 'Mia Lee');
  await expect(row(page, 'Cough syrup, 5 mg')).toBeVisible();
  await back(page);

  const avatar = page.locator('.app-header__avatar-button');
  const redDot = avatar.locator('.app-header__avatar-button__circle__notification');
  await expect(redDot).toBeVisible();
  await expect(dose(page, 'Metformin')).toHaveCount(2);
  for (const one of await dose(page, 'Metformin').all()) await tick(page, one);
  await avatar.click();
  const sheet = page.locator('ion-modal');
  await expect(sheet.locator('app-multiline-button')).toHaveText([
    /Ann Lee\s*Completed/,
    /Mia Lee.* more doses today\./s,
    /Robert Lee/,
  ]);
  const chooseMia = async (): Promise<void> => {
    await sheet.getByText('Mia Lee').click();
    await sheet.getByRole('button', { name: 'Apply' }).click();
    await expect(avatar.locator('img[src^="blob:"]')).toBeVisible();
  };
  await chooseMia();

  await expect(dose(page, 'Cough syrup')).toHaveCount(3);
  await expect(dose(page, 'Metformin')).toHaveCount(0);
  for (const one of await dose(page, '').all()) await tick(page, one);
  await expect(redDot).toBeHidden();
  const first = dose(page, 'Cough syrup').first();
  await tick(page, first);
  await expect(first).not.toBeChecked();
  await expect(redDot).toBeVisible();

  await openMonth(page);
  await expect(dose(page, 'Cough syrup').first()).toBeVisible();
  await back(page);
  await row(page, 'Cough syrup').first().getByRole('link').click();
  await expect(front(page).getByRole('heading')).toHaveText('Cough syrup, 5 mg');
  await back(page);
  await expect(dose(page, 'Cough syrup').first()).toBeVisible();
  await expect(dose(page, 'Metformin')).toHaveCount(0);
  // A month that is opened in any other way begins with the member's own doses.
  await open(page, `/medications/month/${format(yesterday(), 'yyyy-MM')}`);
  await expect(dose(page, 'Metformin').first()).toBeVisible();
});

for (const [locale, time] of [
  ['en-US', '8:00 PM'],
  ['de-DE', '20:00'],
]) {
  test.describe(`on a phone of ${locale}`, () => {
    test.use({ locale });

    test(`the dashboard tells the time of a dose as all other pages do: ${time}`, async ({ page, backend }) => {
      await signIn(page, backend);
      await expect(page.getByRole('link', { name: new RegExp(`${time}\\s*Metformin`) })).toBeVisible();
      await page.getByRole('link', { name: 'Medications' }).click();
      await expect(front(page).getByRole('heading', { name: new RegExp(time, 'i') })).toBeVisible();
    });
  });
}

test('a dose whose tick is stored only after a step back to the dashboard is ticked there, too', async ({ page, backend }) => {
  await openMedications(page, backend);
  await backend.answer({ method: 'PATCH', path: '/proxy/medication-event-status', delayMs: 2000 });
  await dose(page, 'Metformin').first().click();
  await page.goBack();
  const doses = page.locator('mp-content-page').getByRole('link', { name: 'Metformin' });
  await expect(doses).toHaveCount(2);
  await expect(doses.locator('solvance-icon')).toHaveCount(1);
});

test.describe('half a day away from home', () => {
  // The back end's days are those of this machine. "Etc/GMT+5" lies five hours behind.
  const behind = Math.round(new Date().getTimezoneOffset() / 60);
  const away = behind > 0 ? behind - 12 : behind + 12;
  const timezoneId = `Etc/GMT${away < 0 ? '' : '+'}${away}`;
  test.use({ timezoneId });

  test("today's doses name the day on which they are due", async ({ page, backend }) => {
    await signIn(page, backend);
    const weekdays = [8, 20].map(hour => new Date().setHours(hour, 0)).map(time => weekday(time, timezoneId));
    await expect(page.getByRole('link', { name: 'Metformin' })).toHaveText(weekdays.map(day => new RegExp(`^${day} .*[AP]M`)));

    await page.getByRole('link', { name: 'Medications' }).click();
    const today = weekday(Date.now(), timezoneId);
    const times = weekdays.map(day => (day === today ? /^\s*\d+:\d+ [ap]m/ : /^\s*(Yesterday|Tomorrow) at \d/));
    await expect(front(page).getByRole('heading')).toHaveText(['Medications', ...times]);
  });
});

test("yesterday's marks don't stand under today, and who has no network can try again", async ({ page, backend }) => {
  const devtools = await page.context().newCDPSession(page);
  const fly = (timezoneId: string) => devtools.send('Emulation.setTimezoneOverride', { timezoneId });
  await fly('Etc/GMT+12');
  await openMedications(page, backend);
  await page.route(/proxy\/medications/, route => route.abort());
  // Across the date line it is another day at once. With the clock put forward, the session would end.
  await fly('Etc/GMT-14');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(row(page, 'Metformin')).toHaveCount(0);

  const tryAgain = front(page).getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await page.unroute(/proxy\/medications/);
  // The maintenance notice would cover the button.
  await tryAgain.click();
  await expect(dose(page, 'Metformin')).toHaveCount(2);
});

test('who adds somebody from the choice of person comes back to it', async ({ page, backend }) => {
  await openMedications(page, backend);
  await page.locator('.app-header__avatar-button').click();
  await page.getByRole('button', { name: 'Add a family member' }).click();
  await page.getByLabel('First name').fill('Tom');
  await page.getByLabel('Last name').fill('Berg');
  await choose(page, /Relationship/, 'Child');
  await page.getByRole('button', { name: /Date of birth/ }).click();
  await page.getByRole('button', { name: /^Today/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await tapMain(page, 'Add family member');
  await page.locator('ion-modal').getByText('Tom Berg').click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(front(page)).toContainText('Tom has no medications scheduled for today.');
});

test('a medication is changed, turned off and deleted', async ({ page, backend }) => {
  await openMedications(page, backend);
  await row(page, 'Metformin').first().getByRole('link').click();
  await tapMain(page, 'Edit medication');
  await expect(page.getByLabel('Dosage')).toHaveValue('500');
  await page.getByLabel('Dosage').fill('850');
  await page.getByRole('button', { name: 'Save medication' }).click();
  await expect(front(page).getByRole('heading')).toHaveText('Metformin, 850 mg');

  await front(page).getByLabel('Active').click();
  await expect(front(page)).toContainText('Inactive');
  await back(page);
  await expect(front(page)).toContainText('Ann has no medications scheduled for today.');
  await tapMain(page, 'Manage medications');
  await front(page).getByRole('button', { name: 'Show inactive medications' }).click();
  await row(page, 'Metformin').getByRole('link').click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Medication deleted')).toBeVisible();
  await expect(row(page, 'Ibuprofen')).toBeVisible();
  await expect(row(page, 'Metformin')).toHaveCount(0);
});

test('nothing is lost when the back end refuses a change', async ({ page, backend }) => {
  const refuse = (method: string) => backend.answer({ method, path: '/proxy/medication', status: 500 });
  await openMedications(page, backend);
  await tapMain(page, 'Manage medications');
  await tapMain(page, 'Add medication');
  await page.getByLabel('Medication').fill('Aspirin');
  await page.getByLabel('Dosage').fill('100');
  await pickDate(page, 'Start date', new Date());
  await page.getByRole('button', { name: /Frequency/ }).click();
  await page.getByRole('button', { name: 'Take as needed' }).click();
  await refuse('POST');
  await front(page).getByRole('button', { name: 'Add medication' }).click();
  await expect(page.getByText('The medication could not be added.')).toBeVisible();
  await expect(page.getByLabel('Medication')).toHaveValue('Aspirin');
  await front(page).getByRole('button', { name: 'Add medication' }).dblclick();
  await expect(row(page, 'Aspirin')).toHaveCount(1);

  await row(page, 'Aspirin').getByRole('link').click();
  await tapMain(page, 'Edit medication');
  await page.getByLabel('Medication').fill('Aspirin Direct');
  await refuse('PATCH');
  await page.getByRole('button', { name: 'Save medication' }).click();
  await expect(page.getByText('The medication could not be saved.')).toBeVisible();
  await expect(page.getByLabel('Medication')).toHaveValue('Aspirin Direct');
  await page.getByRole('button', { name: 'Save medication' }).click();

  await expect(front(page).getByRole('heading')).toHaveText('Aspirin Direct, 100 mg');
  await refuse('DELETE');
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('The medication could not be deleted.')).toBeVisible();
  await expect(front(page).getByRole('heading')).toHaveText('Aspirin Direct, 100 mg');
});

test('a list that could not be loaded is not taken for an empty one', async ({ page, backend }) => {
  await openMedications(page, backend);
  for (const list of ['medications/list/manage', 'family-members', 'medications?date*']) {
    await backend.answer({ method: 'GET', path: `/proxy/${list}`, status: 500, times: 0 });
  }
  const failed = front(page).getByText('Something went wrong. Please try again.');
  await front(page).getByText('Past').click();
  await expect(failed).toBeVisible();
  await tapMain(page, 'Manage medications');
  await expect(failed).toBeVisible();
  await open(page, '/account/family-members');
  await expect(failed).toBeVisible();
});

test.describe('in German', () => {
  test.use({ locale: 'de-DE' });

  test('a dosage has a decimal comma', async ({ page, backend }) => {
    await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
    await openMedications(page, backend);
    await tapMain(page, 'Medikamente verwalten');
    await tapMain(page, 'Medikament hinzufügen');
    await page.getByLabel('Medikament').fill('Digitoxin');
    await page.getByLabel('Dosierung').fill('0.0625');
    await page.getByLabel('Dosierung').blur();
    await expect(page.getByText('Bitte geben Sie eine Zahl in dieser Form ein: X.XXX,XX')).toBeVisible();
    await page.getByLabel('Dosierung').fill('0,0625');
    await pickDate(page, 'Beginn', new Date());
    await page.getByRole('button', { name: /Häufigkeit/ }).click();
    await turn(page, ['1', 'Mal pro Tag'], 'OK');
    await page.getByRole('button', { name: 'Zeit der 1 Dosis' }).click();
    await turn(page, ['08', '30'], 'Fertig');
    await front(page).getByRole('button', { name: 'Medikament hinzufügen' }).click();

    await row(page, 'Digitoxin, 0,0625 mg').getByRole('link').click();
    await expect(front(page).getByRole('heading')).toHaveText('Digitoxin, 0,0625 mg');
    await tapMain(page, 'Medikament bearbeiten');
    await expect(page.getByLabel('Dosierung')).toHaveValue('0,0625');
  });
});
