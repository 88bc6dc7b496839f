import type { Browser, Page } from 'playwright';

const PHONE = { width: 375, height: 667 };

/** Calls `work` with a page of a new browser context, which has nothing of the app in its cache. */
export async function freshPage<T>(browser: Browser, origin: string, work: (page: Page) => Promise<T>): Promise<T> {
  const context = await browser.newContext({ baseURL: origin, viewport: PHONE, locale: 'en-US' });
  // The compiler (esbuild) puts calls of `__name` into functions, also into those that run in the page.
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
