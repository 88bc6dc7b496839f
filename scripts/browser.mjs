import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The browser for tests and pictures: CHROME_BIN, else the first Chromium or Chrome on the PATH, else one that is installed now. */
export function findBrowser() {
  if (!search() && !process.env.CHROME_BIN) install();
  const found = search();
  if (!found) {
    throw new Error('No browser found. Install Chromium (on Debian: apt-get install chromium), or set CHROME_BIN to its path.');
  }
  return found;
}

function search() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = folders.flatMap(folder => names.map(name => join(folder, name)));
  const isThere = path => path && existsSync(path);
  return [process.env.CHROME_BIN, ...places, ...usual].find(isThere) ?? [playwrights()].find(isThere);
}

/** Where Playwright installs its own browser. */
function playwrights() {
  // Not imported above, since it takes a moment that few runs need.
  return createRequire(import.meta.url)('playwright').chromium.executablePath();
}

/** Debian's package brings all libraries that a browser needs, but only root can install it. */
function install() {
  const debian = 'apt-get update -qq; DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium >/dev/null';
  const anywhere = 'npx playwright install --no-shell chromium';
  const command = process.getuid?.() === 0 ? `${debian} || ${anywhere}` : anywhere;
  console.log(`Installing a browser for the tests: ${command}`);
  spawnSync(command, { shell: true, stdio: 'inherit' });
}
