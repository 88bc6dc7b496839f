// Every check there is: `npm test`. Checks that don't depend on one another run in parallel.
import { readdirSync, readFileSync } from 'node:fs';
import { findBrowser } from './browser.mjs';
import { buildForJourneys } from './journeys.mjs';
import { run } from './run.mjs';
import { takeTurn } from './turns.mjs';

const results = { passed: 0, failed: 0 };
const start = Date.now();
const say = text => console.log(`[${Math.round((Date.now() - start) / 1000)} s] ${text}`);

/** Counts a piece of work as one check, which fails if the work throws. */
async function check(name, work) {
  say(`${name} …`);
  try {
    await work();
    results.passed++;
    say(`${name}: good`);
    return true;
  } catch (error) {
    results.failed++;
    say(`${name}: FAILED\n${error.message}`);
    return false;
  }
}

/** Runs a test runner and counts the tests of its report. */
async function tests(name, command, args, report, count) {
  say(`${name} …`);
  const error = await run(command, args, { quiet: true }).then(
    () => undefined,
    error => error,
  );
  let counted = { passed: 0, failed: 0 };
  try {
    counted = count(JSON.parse(readFileSync(report, 'utf8')));
  } catch {
    // No report: the runner did not get as far as a test.
  }
  if (error && counted.failed === 0) counted.failed = 1;
  results.passed += counted.passed;
  results.failed += counted.failed;
  say(`${name}: ${counted.passed} passed, ${counted.failed} failed${error ? `\n${error.message}` : ''}`);
}

const vitest = report => ({ passed: report.numPassedTests, failed: report.numFailedTests });
const playwright = ({ stats }) => {
  // On a busy machine, a journey times out now and then. One that often needs a second try has a race condition.
  if (stats.flaky) say(`${stats.flaky} journeys passed only at the second try: test-results/journeys.json names them`);
  return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
};

// Two runs at once would take each other's reports and caches for their own.
await takeTurn('test-results');
try {
  findBrowser();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

const built = check('build', buildForJourneys);
await Promise.all([
  check('lint', () => run('npx', ['eslint', '.'], { quiet: true })),
  check('format', () => run('npx', ['prettier', '--check', '.'], { quiet: true })),
  check('icons', () => run('node', ['scripts/assets/check.mjs'], { quiet: true })),
  check('types', () => run('npx', ['tsc', '-p', 'tsconfig.node.json'], { quiet: true })),
  tests(
    'back end',
    'npx',
    [
      'vitest',
      'run',
      '--config',
      'backend/vitest.config.ts',
      '--reporter=json',
      '--reporter=default',
      '--outputFile=test-results/backend.json',
    ],
    'test-results/backend.json',
    vitest,
  ),
  built,
]);
await tests(
  'units',
  'node',
  ['scripts/unit.mjs', '--reporters=json', '--reporters=default', '--output-file=test-results/units.json'],
  'test-results/units.json',
  vitest,
);
const isBuilt = await built;
// Without the arrangement, the build still succeeds, but the app starts more slowly.
if (isBuilt) {
  await check('arrangement of the scripts', async () => {
    if (readFileSync('dist/app/index.html', 'utf8').includes('data-pages=')) return;
    throw new Error('It is not in force. Remove dist/app: the next `node scripts/build.mjs` says why.');
  });
}
// Older iPhones refuse a whole script for one static block or lookbehind in it.
if (isBuilt) {
  await check('scripts for iOS 15.6', () => {
    const scripts = readdirSync('dist/app', { recursive: true }).filter(name => name.endsWith('.js'));
    // In minified scripts, other texts that hold "static{" have a letter or a hyphen before it.
    const refused = scripts.filter(name => /[{};]static\{|\(\?<[=!]/.test(readFileSync(`dist/app/${name}`, 'utf8')));
    if (refused.length) throw new Error(`Static blocks or lookbehinds are in ${refused.join(', ')}.`);
  });
}
if (isBuilt) await tests('journeys', 'npx', ['playwright', 'test', '--retries=1'], 'test-results/journeys.json', playwright);

console.log(`${results.passed} passed, ${results.failed} failed`);
process.exit(results.failed ? 1 : 0);
