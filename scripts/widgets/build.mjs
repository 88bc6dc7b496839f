// Builds every widget bundle: `node scripts/widgets/build.mjs`. A block type is a folder in src/widgets; adding one needs nothing else.
import { existsSync, mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { bundle } from './bundle.mjs';
import { compile } from './compile.mjs';
import { licences } from './licences.mjs';
import { ownPackages } from './shared-modules.mjs';

const root = resolve(fileURLToPath(import.meta.url), '../../..');
const kinds = ['widget', 'configurator'];

/** Builds the bundles of all block types below `from` into `to`, and gives the names of the files. */
export async function buildWidgets({ from = resolve(root, 'src/widgets'), to = resolve(root, '.cache/widgets') } = {}) {
  const entries = readdirSync(from)
    .flatMap(type => kinds.map(kind => ({ name: `${type}-${kind}`, entry: resolve(from, type, `${kind}.module.ts`) })))
    .filter(({ entry }) => existsSync(entry));
  const unlisted = entries.map(({ entry }) => resolve(entry, '../manifest.json')).find(manifest => !existsSync(manifest));
  if (unlisted) throw new Error(`${relative(root, unlisted)} is missing: without it no page finds the block.`);

  const compiled = await compile(
    entries.map(({ entry }) => entry),
    from,
    root,
    Object.values(ownPackages),
  );
  const bundles = (await Promise.all(entries.map(item => bundle({ ...item, ...compiled, root })))).flat();

  rmSync(to, { recursive: true, force: true });
  mkdirSync(to, { recursive: true });
  for (const { name, code } of bundles) writeFileSync(resolve(to, `${name}.umd.js`), code);
  writeFileSync(resolve(to, '3rdpartylicenses.txt'), licences(bundles.flatMap(({ holds }) => holds)));
  return bundles.map(({ name }) => name);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const names = await buildWidgets();
  console.log(`Built ${names.length} widget bundles.`);
}
