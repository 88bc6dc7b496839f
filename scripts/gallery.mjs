// Serves the component gallery, on port 4400 unless PORT says otherwise: `npm run gallery`.
// With `--build` it is only built, into dist/gallery.
import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { refresh } from './fresh.mjs';
import { run } from './run.mjs';

const sets = ['src/ui/solvance', 'src/ui/ostrelos', 'src/fields', 'src/shared'];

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
  if (!onlyBuild) return run('npx', ['ng', 'serve', 'gallery', '--port', process.env.PORT ?? '4400']);
  return refresh(
    'gallery',
    { from: ['package-lock.json', 'angular.json', 'tsconfig.json', 'gallery', 'src', '.cache/assets'], to: 'dist/gallery' },
    () => run('npx', ['ng', 'build', 'gallery'], { quiet: true }),
  );
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await gallery({ onlyBuild: process.argv.includes('--build') }).catch(error => {
    console.error(error.message);
    process.exit(1);
  });
}
