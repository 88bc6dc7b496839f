import type { Browser, Page } from 'playwright';

const PHONE = { width: 375, height: 667 };

/** Opens a page that has seen nothing of the app yet. */
export async function freshPage<T>(browser: Browser, origin: string, work: (page: Page) => Promise<T>): Promise<T> {
  const context = await browser.newContext({ baseURL: origin, viewport: PHONE, locale: 'en-US' });
  // Functions that run in the page come from a compiler that calls this helper.
  await context.addInitScript('globalThis.__name = named => named');
  try {
    return await work(await context.newPage());
  } finally {
    await context.close();
  }
}

/** The address to which the identity provider sends somebody who has just signed in. */
export async function signedInAddress({ request }: Page): Promise<string> {
  const answer = await request.get('/api/v1/main-be/osso/dev/login/member@acme.example?useOsso=0&doRedirect=0');
  const { authToken, refreshToken } = await answer.json();
  return `/login-verify?token=${authToken}&refreshToken=${refreshToken}`;
}
