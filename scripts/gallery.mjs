// Serves the component gallery, on port 4400 unless PORT says otherwise: `npm run gallery`.
// With `--build` it is only built, into dist/gallery.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { refresh } from './fresh.mjs';
import { run } from './run.mjs';
import { refreshWidgets } from './widgets/refresh.mjs';

const sets = ['src/ui/solvance', 'src/ui/ostrelos', 'src/fields', 'src/shared', 'src/auth/older-screens'];

/** Each page with its path in the gallery, such as solvance/button, and its file. */
export function findPages() {
  return sets.filter(existsSync).flatMap(set =>
    readdirSync(set, { recursive: true })
      .filter(file => file.endsWith('.gallery.ts'))
      .sort()
      .map(file => ({ path: `${basename(set)}/${basename(file, '.gallery.ts')}`, file: join(set, file) })),
  );
}

async function gallery({ onlyBuild }) {
  const lines = findPages().map(({ path, file }) => `  { path: '${path}', load: () => import('../${file.slice(0, -3)}') },\n`);
  mkdirSync('.cache', { recursive: true });
  writeFileSync('.cache/gallery-pages.ts', `export const pages = [\n${lines.join('')}];\n`);
  await run('node', ['scripts/assets/build.mjs'], { quiet: true });
  if (!onlyBuild) return serve(Number(process.env.PORT ?? 4400));
  return refresh(
    'gallery',
    {
      from: ['package-lock.json', 'angular.json', 'tsconfig.json', 'tsconfig.gallery.json', 'gallery', 'src', '.cache/assets'],
      to: 'dist/gallery',
    },
    () => run('npx', ['ng', 'build', 'gallery'], { quiet: true }),
  );
}

/**
 * Serves the gallery, and on the next port the local back end, which the sign-in screens, the page builder and the blocks'
 * bundles need.
 */
async function serve(port) {
  await refreshWidgets();
  const backEnd = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, PORT: port + 1, APP_DIR: '.cache' },
  });
  process.on('exit', () => backEnd.kill());
  const proxy = '.cache/gallery-proxy.json';
  const target = { target: `http://localhost:${port + 1}` };
  const bundles = { ...target, pathRewrite: { '^/assets': '' } };
  writeFileSync(proxy, JSON.stringify({ '/api': target, '/idp': target, '/local': target, '/assets/widgets': bundles }));
  await run('npx', ['ng', 'serve', 'gallery', '--port', port, '--proxy-config', proxy]);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await gallery({ onlyBuild: process.argv.includes('--build') }).catch(error => {
    console.error(error.message);
    process.exit(1);
  });
}
