/*
 * Plays through the appointments in a browser. One is added, edited and deleted, both in the app
 * and in the calendar of a pretended phone; then come a browser without a calendar, an empty list
 * and a desktop in German. New appointments share one day, three days ahead, and are found by a
 * text in their row. Refusals set through `backend.answer` strike the next matching request, so a
 * refused step is repeated and must then succeed.
 */
import type { Page } from '@playwright/test';
import { addDays, format, set } from 'date-fns';
import { back, choose, expect, front, open, pickDate, signIn, tapMain, test, turn, type Backend } from './fixtures';
import { pretendPhone } from './phone';

/**
 * Lies ahead, so that a new appointment is among the coming ones and not under 'Past'. It keeps
 * the present time of day, which is why the expected start is built with `set`.
 */
const day = addDays(new Date(), 3);
const row = (page: Page, text: string) => front(page).locator('app-multiline-button', { hasText: text });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/**
 * `name` is the text of the dashboard's link, which depends on the language. The row of Dr. Park,
 * whom the member's list holds from the start, shows that the list has loaded.
 */
async function openAppointments(page: Page, backend: Backend, name = 'Appointments'): Promise<void> {
  await signIn(page, backend);
  await page.getByRole('link', { name }).click();
  await expect(row(page, 'Dr. Park')).toBeVisible();
}

test('an appointment of the family is added, copied into the calendar, changed and deleted', async ({ page, backend }) => {
  // Refuses one request with the given method, so it has to be called shortly before the step that
  // sends it.
  const refuse = (method: string) => backend.answer({ method, path: '/proxy/appointment', status: 500 });
  const phone = await pretendPhone(page);
  await openAppointments(page, backend);
  await tapMain(page, 'Create appointment');
  await tapMain(page, 'Add to appointments');
  await expect(page.getByText('Please fill in all required fields.')).toBeVisible();

  await pickDate(page, 'Date', day);
  await front(page).getByRole('button', { name: 'Start time' }).click();
  await turn(page, ['9', '30', 'AM'], 'Done');
  await page.getByLabel('Provider’s name').fill('Dr. O’Neil');
  await choose(page, /Duration/, '1/2 hour');
  await choose(page, /Who is it for/, 'Mia');
  await page.getByLabel('Reason').fill('Left molar');
  await refuse('POST');
  await tapMain(page, 'Add to appointments');
  // The question about the calendar comes before the outcome of saving is shown, and again on the
  // second try. Declining it must leave the phone's calendar empty.
  await button(page, 'Not now').click();
  await expect(page.getByText('The appointment could not be added.')).toBeVisible();
  await tapMain(page, 'Add to appointments');
  await button(page, 'Not now').click();
  await expect(row(page, 'Dr. O’Neil')).toContainText(`${format(day, 'EEEE, MMMM d')} at 9:30 AM`);
  expect(await phone.calendarEvents()).toEqual({});

  await row(page, 'Dr. O’Neil').getByRole('link').click();
  await expect(front(page)).toContainText('Mia');
  await button(page, 'Add to calendar').click();
  await expect(button(page, 'In your calendar')).toBeVisible();
  // Seconds and milliseconds are cleared, as `day` carries those of the moment when it was set.
  // Half an hour puts the end 30 * 60,000 = 1,800,000 ms after the start.
  const start = set(day, { hours: 9, minutes: 30, seconds: 0, milliseconds: 0 }).getTime();
  const event = { title: 'Dr. O’Neil', startDate: start, endDate: start + 30 * 60_000 };
  await expect.poll(() => phone.calendarEvents()).toEqual({ 'event-1': event });

  await button(page, 'Edit appointment').click();
  await page.getByLabel('Reason').fill('Both molars');
  await choose(page, /Duration/, '1 hour');
  await refuse('PATCH');
  await tapMain(page, 'Save changes');
  await button(page, 'Not now').click();
  await expect(page.getByText('The appointment could not be saved.')).toBeVisible();
  await expect(page.getByLabel('Reason')).toHaveValue('Both molars');
  await tapMain(page, 'Save changes');
  // Accepting this time must replace the earlier copy: `event-1` goes, and `event-2` ends
  // 3,600,000 ms after the start. If both were left, the comparison would fail.
  await page.locator('ion-modal').getByRole('button', { name: 'Add to calendar' }).click();
  await expect(front(page)).toContainText('Both molars');
  await expect.poll(() => phone.calendarEvents()).toEqual({ 'event-2': { ...event, endDate: start + 60 * 60_000 } });

  for (const outcome of ['The appointment could not be deleted.', 'Appointment deleted']) {
    // The first outcome contains 'not', so that deletion is refused; the second round presses the
    // same buttons and goes through.
    if (outcome.includes('not')) await refuse('DELETE');
    await button(page, 'Delete').click();
    await button(page, 'Yes').click();
    await expect(page.getByText(outcome)).toBeVisible();
  }
  // Dr. Park's row is awaited first, since a missing row proves nothing until the list is there.
  await expect(row(page, 'Dr. Park')).toBeVisible();
  await expect(row(page, 'Dr. O’Neil')).toHaveCount(0);
  await expect.poll(() => phone.calendarEvents()).toEqual({});
});

// Without `pretendPhone`, the details offer no calendar button, and saving leads straight to the
// message with no question in between.
test('a browser has no calendar to ask about', async ({ page, backend }) => {
  await openAppointments(page, backend);
  await front(page).getByText('Past').click();
  await row(page, 'Midtown Eye Care').getByRole('link').click();
  await expect(button(page, 'Add to calendar')).toHaveCount(0);
  await button(page, 'Edit appointment').click();
  await expect(page.getByLabel('Provider’s name')).toHaveValue('Midtown Eye Care');
  await tapMain(page, 'Save changes');
  await expect(page.getByText('Appointment saved')).toBeVisible();
});

test('who has none is invited to add the first one, unless the list could not be loaded', async ({ page, backend }) => {
  await signIn(page, backend, 'federated@partner.example');
  await expect(page).toHaveURL(/dashboard$/);
  // Makes the first loading of the list fail. An error must not pass for an empty list, so the
  // invitation is expected after the list is opened again.
  await backend.answer({ method: 'GET', path: '/proxy/appointments', status: 500 });
  await open(page, '/appointments');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await back(page);
  await page.getByRole('link', { name: 'Appointments' }).click();
  await expect(page.getByText('No appointments yet')).toBeVisible();
});

test.describe('in German, on a desktop', () => {
  test.use({ locale: 'de-DE', viewport: { width: 1100, height: 800 } });

  test('an appointment is added', async ({ page, backend }) => {
    // Runs before the page's own scripts at every load, so the app finds German stored when it
    // starts.
    await page.addInitScript(() => localStorage.setItem('mp#language', 'de'));
    await openAppointments(page, backend, 'Termine');
    await tapMain(page, 'Termin anlegen');
    await pickDate(page, 'Datum', day);
    await front(page).getByRole('button', { name: 'Beginn' }).click();
    // Two wheels are turned here, with a padded hour and no AM or PM, as German uses the 24-hour
    // clock.
    await turn(page, ['09', '30'], 'Fertig');
    await page.getByLabel('Name der Praxis').fill('Dr. Müller');
    await tapMain(page, 'Zu den Terminen hinzufügen');
    await expect(row(page, 'Dr. Müller')).toContainText('um 09:30');
    await row(page, 'Dr. Müller').getByRole('link').click();
    await expect(front(page)).toContainText(format(day, 'dd.MM.yyyy'));
    // Nobody was chosen in the form, so the appointment counts as the member's own.
    await expect(front(page)).toContainText('Mich selbst');
  });
});
