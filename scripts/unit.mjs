// Unit and component tests in a real browser: `npm run unit`, or `npm run unit -- --include src/util` for a part.
import { findBrowser } from './browser.mjs';
import { run } from './run.mjs';
import { inTurn } from './turns.mjs';

const options = process.argv.slice(2);
const env = { CHROME_BIN: findBrowser() };
const test = () => run('npx', ['ng', 'test', ...options], { env });
// Each run puts the packages that its own tests need into this folder, in place of those that another is still loading.
// One that watches the files has no end that others could wait for.
const tested = options.includes('--watch') ? test() : inTurn('node_modules/.vite', test);
await tested.catch(() => process.exit(1));
