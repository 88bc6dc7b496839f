import { back, expect, front, hold, open, signIn, test } from './fixtures';
import { pretendPhone } from './phone';

const medication = (id: string) => `/medications/${id}`;
const person = (id: string) => `/account/family-members/family-member-details/${id}`;
const note = (id: string) => `/notes/details/${id}`;
const task = (id: string) => `/tasks/view/${id}`;
const appointment = (id: string) => `/appointments/view/${id}`;
const document = (type: string) => `/account/legal/single-document/${type}`;

for (const { page: address, shows, link, leadsTo } of [
  {
    page: medication('vitamin-d'),
    shows: ['Vitamin D', 'Mia Lee', 'Active'],
    link: medication('cetirizine'),
    leadsTo: 'Inactive',
  },
  { page: person('mia'), shows: ['Mia Lee'], link: person('robert'), leadsTo: 'Robert Lee' },
  { page: note('teeth'), shows: ['left molar', 'Mia'], link: note('allergies'), leadsTo: 'Robert' },
  { page: task('insurance'), shows: ['Keep a copy'], link: task('blood-test'), leadsTo: 'eight hours' },
  { page: appointment('dentist'), shows: ['Dr. Park', 'Mia'], link: person('mia'), leadsTo: 'Mia Lee' },
  { page: document('terms-of-use'), shows: ['Your account'], link: document('privacy-policy'), leadsTo: 'Who is responsible' },
]) {
  test(`${address} is as it was once a notification has been followed and left`, async ({ page, backend }) => {
    const phone = await pretendPhone(page);
    await signIn(page, backend);
    await page.getByRole('link', { name: 'Medications' }).waitFor();
    await open(page, address);
    for (const text of shows) await expect(front(page)).toContainText(text);
    const before = await front(page).innerText();

    await phone.tapNotification(link);
    await expect(front(page)).toContainText(leadsTo);
    await back(page);
    await expect(page.locator('ion-router-outlet')).not.toContainText(leadsTo);
    await page.waitForTimeout(500);
    expect(await front(page).innerText()).toBe(before);
  });
}

test('the page of a notification that opened the app can be seen while the dashboard behind it still loads', async ({
  page,
  backend,
}) => {
  const phone = await pretendPhone(page);
  const answer = await hold(page, '**/configurations/my/dashboard/page');
  await signIn(page, backend);
  await phone.tapNotification(task('insurance'));
  await expect(front(page).getByText('Keep a copy')).toBeVisible();
  answer();
  await phone.pressBack();
  await expect(page.getByText("Today's doses")).toBeVisible();
});
