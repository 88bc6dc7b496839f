// Measures the built app, and prints what it finds: `npm run bench`, or `npm run bench -- 9` for nine runs of each.
import { chromium } from 'playwright';
import { createServer } from '../../backend/server';
import { findBrowser } from '../browser.mjs';
import { build } from '../build.mjs';
import { takeTurn } from '../turns.mjs';
import { benchFirstScreen, networks } from './first-screen';
import { benchPages } from './pages.mjs';
import { freshPage, signedInAddress } from './session';
import { median, print } from './table';

const end = await takeTurn('test-results');
await build();
/**
 * Only the length counts, since the entries are undefined: five runs without an argument, nine
 * with "9".
 */
const runs = Array.from({ length: Number(process.argv[2] ?? 5) });
const server = createServer({ appDir: 'dist/app' });
/**
 * Port 0 lets the system pick a free port, so the pages need the origin that `listen` returns.
 */
const origin = await server.listen({ port: Number(process.env['PORT'] ?? 0), host: 'localhost' });
const browser = await chromium.launch({ executablePath: findBrowser() });

/** Repeats one measurement, each time in a new browser context that has nothing of the app in its cache. */
async function repeat<T>(measure: (page: Parameters<typeof signedInAddress>[0]) => Promise<T>): Promise<T[]> {
  const results: T[] = [];
  // Awaited one by one, so that runs don't compete for the processor and distort each other's
  // times.
  for (const _ of runs) results.push(await freshPage(browser, origin, measure));
  return results;
}

console.log(`\nMedians of ${runs.length} runs\n`);

const screens = [['First screen, processor slowed 4 times', 'bytes', 'first paint', 'login page', 'signed in to dashboard']];
for (const network of networks) {
  const login = await repeat(page => benchFirstScreen(page, network, '/', ['Log In', 'Create an account']));
  // The address is awaited as an argument, so signing in is over before benchFirstScreen slows the
  // page down and starts to load it.
  const dashboard = await repeat(async page =>
    benchFirstScreen(page, network, await signedInAddress(page), ['Medications', 'Good ', "Today's doses", 'Metformin']),
  );
  // The median is in milliseconds: 1834 becomes "1.83 s".
  const seconds = (results: typeof login, what: 'paint' | 'time') =>
    `${(median(results.map(result => result[what])) / 1000).toFixed(2)} s`;
  // Bytes come from the login page alone, with 1000 to a KB.
  const bytes = `${Math.round(median(login.map(({ bytes }) => bytes)) / 1000)} KB`;
  screens.push([network.name, bytes, seconds(login, 'paint'), seconds(login, 'time'), seconds(dashboard, 'time')]);
}
print(screens);

const pages = await repeat(async page => {
  await page.goto(await signedInAddress(page));
  // The dashboard has to be visible before the page measurements begin.
  await page.getByText("Today's doses").waitFor();
  return benchPages(page, origin);
});
/**
 * Takes the entry at the same index from every run, so each run must return its sizes in the same
 * order; the row labels below come from the first run.
 */
const milliseconds = (index: number, name: 'first' | 'letter') =>
  `${median(pages.map(sizes => sizes[index][name])).toFixed(1)} ms`;
print([
  ['Page that the server designs', 'first drawing', 'typed letter to redrawn page'],
  ...pages[0].map(({ size }, index) => [`${size} blocks`, milliseconds(index, 'first'), milliseconds(index, 'letter')]),
]);

await browser.close();
await server.close();
end();
