import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The browser for tests and pictures: CHROME_BIN, else the first Chromium or Chrome on the PATH. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = folders.flatMap(folder => names.map(name => join(folder, name)));
  const found = [process.env.CHROME_BIN, ...places, ...usual].find(path => path && existsSync(path));
  if (!found) {
    throw new Error('No browser found. Install Chromium (on Debian: apt-get install chromium), or set CHROME_BIN to its path.');
  }
  return found;
}
