import { expect, front, hold, open, signIn, test } from './fixtures';
import { pretendPhone } from './phone';

const picture = (name: string, size: number) => ({ name, mimeType: 'image/png', buffer: Buffer.alloc(size, name) });

test('sends a question with pictures, once they are small enough', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/account/help-and-support');
  await front(page).getByRole('link', { name: 'Customer support' }).click();
  const send = front(page).getByRole('button', { name: 'Send message' });
  await expect(send).toBeDisabled();
  await front(page).getByRole('button', { name: 'What is it about?' }).click();
  const categories = ['Appointments', 'Clinics', 'Medications', 'My account', 'Something else'];
  await expect(page.getByRole('option')).toHaveText(categories);
  await page.getByRole('option', { name: 'Medications' }).click();
  await front(page).getByLabel('How can we help?').fill('My pills look different.');

  const chooser = page.waitForEvent('filechooser');
  await front(page).getByRole('button', { name: 'Add photo' }).click();
  await (await chooser).setFiles([picture('small.png', 1000), picture('large.png', 8_000_000)]);
  const pictures = front(page).locator('app-message-form img');
  await expect(pictures).toHaveCount(2);
  await send.click();
  await expect(page.getByText('Your pictures are too large.')).toBeVisible();

  const large = await pictures.evaluateAll(images => images.findIndex(image => image.getAttribute('src')!.length > 10_000));
  await front(page).getByRole('button', { name: 'Delete' }).nth(large).click();
  await backend.answer({ path: '/proxy/plugin/customer-support/post', body: { status: false, error: 'refused' } });
  await send.click();
  await expect(page.getByText('Your message could not be sent.')).toBeVisible();
  await send.click();
  await expect(page.getByText('We have received your message.')).toBeVisible();

  const sent = (await backend.requests()).filter(({ path }) => path === '/proxy/plugin/customer-support/post');
  expect(sent).toHaveLength(2);
  expect(sent[1].body).toEqual({
    categoryName: 'Medications',
    message: 'My pills look different.',
    attachments: [expect.stringMatching(/^data:image\/png;base64,c21hbGw/)],
    version: '',
    country: 'United States',
    device: expect.stringMatching(
      /^<p>(&nbsp;){4}<span>Browser: Chrome<\/span><br \/>.*<span>User agent: Mozilla.*<\/span><\/p>$/,
    ),
  });
});

test('covers a message that is being sent, also when the member comes back to it', async ({ page, backend }) => {
  const phone = await pretendPhone(page);
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/account/customer-support');
  await front(page).getByRole('button', { name: 'What is it about?' }).click();
  await page.getByRole('option', { name: 'Medications' }).click();
  await front(page).getByLabel('How can we help?').fill('My pills look different.');
  const answer = await hold(page, '**/customer-support/post');
  await front(page).getByRole('button', { name: 'Send message' }).click();
  const loader = page.locator('ion-loading');
  await expect(loader).toBeVisible();
  await phone.tapNotification('/account');
  await expect(loader).toHaveCount(0);
  await page.evaluate(() => history.back());
  await expect(loader).toBeVisible();
  answer();
  await expect(page.getByText('We have received your message.')).toBeVisible();
  await expect(loader).toHaveCount(0);
});

test('leads from support to the questions, by category', async ({ page, backend }) => {
  await signIn(page, backend);
  await expect(page).toHaveURL(/dashboard$/);
  await open(page, '/account/customer-support');
  await front(page).getByRole('link', { name: 'frequently asked questions' }).click();
  await expect(page).toHaveURL(/account\/faq$/);
  await expect(front(page).getByRole('link')).toHaveText(['', '', '']);
  await front(page).getByRole('link', { name: 'Privacy' }).click();
  await expect(front(page).getByRole('heading', { name: 'Privacy' })).toBeVisible();
  const answer = front(page).getByText('Your employer never sees what you enter');
  await expect(answer).toBeHidden();
  await front(page).getByRole('button', { name: 'Can my employer see my health data?' }).click();
  await expect(answer).toBeVisible();
});
