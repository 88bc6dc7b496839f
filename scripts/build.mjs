// Builds what is missing or out of date, into dist/app.
// `node scripts/build.mjs` is for the local back end; `--deployment` takes the addresses and keys of an installation from the environment.
import { cpSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { arrange } from './chunks/arrange.mjs';
import { compress } from './compress.mjs';
import { addContentPolicy } from './content-policy.mjs';
import { drawFirst } from './first-picture.mjs';
import { refresh } from './fresh.mjs';
import { run } from './run.mjs';
import { inTurn } from './turns.mjs';
import { refreshWidgets } from './widgets/refresh.mjs';

export const SETTINGS = [
  'TALLIVO_API',
  'TALLIVO_SIGN_IN_POST',
  'TALLIVO_SIGN_IN_SUPPORT_EMAIL',
  'TALLIVO_CODES_SUPPORT_EMAIL',
  'TALLIVO_STAFF_EMAIL_DOMAIN',
  'TALLIVO_WIDGET_ORIGINS',
  'TALLIVO_MAPS_KEY',
  'TALLIVO_MAPS_TILES',
  'TALLIVO_MAPS_CREDIT',
  'TALLIVO_ANALYTICS_KEY',
  'TALLIVO_ANALYTICS_AGENT',
];

/** The settings with the addresses that passwords and health records are sent to. */
const confidential = ['TALLIVO_API', 'TALLIVO_SIGN_IN_POST'];
/** The settings with the addresses that scripts may be loaded from, besides the app's own. */
const scriptSources = ['TALLIVO_API', 'TALLIVO_WIDGET_ORIGINS', 'TALLIVO_ANALYTICS_AGENT'];
const addressesIn = name => process.env[name].split(' ').filter(Boolean);

const safe = /^https:\/\/|^http:\/\/(localhost|127(\.\d+){3}|\[::1\])([:/]|$)/;

/**
 * Scripts that the app loads by `import()`, named after their files, or after their folders where the file is an `index.ts`.
 * `arrange` groups all others by who needs them.
 */
const scripts = {
  // The scripts that every designed page needs from the start.
  page: ['content-page.module', 'frame', 'loading-controller'],
  // The scripts that members may need before they see a designed page.
  sooner: ['dialogs', 'documents', 'frame', 'loading-controller', 'mfa', 'pages'],
  // This script hands whole packages, such as @angular/core, to the blocks of a page.
  late: 'page-modules',
};

export async function build({ deployment = false } = {}) {
  const options = [];
  if (deployment) {
    const missing = SETTINGS.filter(name => process.env[name] === undefined);
    if (missing.length) throw new Error(`Set ${missing.join(', ')} (a key may be empty).`);
    const open = confidential.filter(name => !safe.test(process.env[name]));
    if (open.length) throw new Error(`${open.join(' and ')} must begin with https://, unless on this computer.`);
    // The app appends paths that begin with "/", so the address must not end in one.
    process.env.TALLIVO_API = process.env.TALLIVO_API.replace(/\/+$/, '');
    const isWhole = address => /^https?:/.test(address) && URL.canParse(address);
    const unclear = scriptSources.filter(name => !addressesIn(name).every(isWhole));
    if (unclear.length) throw new Error(`${unclear.join(' and ')} must hold whole addresses, such as https://care.example.`);
    options.push(...SETTINGS.flatMap(name => ['--define', `${name}=${JSON.stringify(process.env[name])}`]));
  }
  const work = () => inTurn('dist/app', () => buildWith(options, deployment ? scriptSources.flatMap(addressesIn) : []));
  // Tests and measurements hold this turn to their end, since they run through dist/app.
  await (deployment ? inTurn('test-results', work) : work());
}

async function buildWith(options, scriptAddresses) {
  await run('node', ['scripts/assets/build.mjs'], { quiet: true });
  const app = refresh(
    'app',
    {
      from: [
        'package-lock.json',
        'angular.json',
        'tsconfig.json',
        'tsconfig.app.json',
        'scripts/build.mjs',
        'scripts/compress.mjs',
        'scripts/content-policy.mjs',
        'scripts/first-picture.mjs',
        'scripts/chunks',
        'src',
        '.cache/assets',
      ],
      to: 'dist/app/index.html',
      kind: options.join(' '),
    },
    async () => {
      await run('npx', ['ng', 'build', '--named-chunks', ...options], { quiet: true, env: { NG_BUILD_MANGLE: '0' } });
      try {
        await arrange('dist/app', scripts);
      } catch (error) {
        console.warn(`The app will start more slowly, since its scripts could not be arranged. ${error.stack}`);
        await run('npx', ['ng', 'build', ...options], { quiet: true, env: { NG_BUILD_OPTIMIZE_CHUNKS: '1' } });
      }
      drawFirst('dist/app/index.html');
      addContentPolicy('dist/app/index.html', scriptAddresses);
    },
  );
  await Promise.all([refreshWidgets(), app]);
  await refresh('whole', { from: ['.cache/stamps/widgets', '.cache/stamps/app'], to: 'dist/app/assets/widgets' }, async () => {
    cpSync('.cache/widgets', 'dist/app/assets/widgets', { recursive: true });
    await compress('dist/app');
  });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await build({ deployment: process.argv.includes('--deployment') }).catch(error => {
    console.error(error.message);
    process.exit(1);
  });
}
