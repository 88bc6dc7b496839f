// Unit and component tests in a real browser: `npm run unit`, or `npm run unit -- --include src/util` for a part.
import { spawnSync } from 'node:child_process';
import { findBrowser } from './browser.mjs';

const { status } = spawnSync('npx', ['ng', 'test', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, CHROME_BIN: findBrowser() },
});
process.exit(status ?? 1);
