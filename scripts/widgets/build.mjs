// Builds every widget bundle: `node scripts/widgets/build.mjs`. A block type is a folder in src/widgets; adding one needs nothing else.
import { mkdirSync, readdirSync, rmSync, writeFileSync, existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { bundle } from './bundle.mjs';
import { compile } from './compile.mjs';
import { ownPackages } from './shared-modules.mjs';

const root = resolve(fileURLToPath(import.meta.url), '../../..');
const kinds = ['widget', 'configurator'];

/** Builds all bundles into `target` and tells their names. */
export async function buildWidgets(target = resolve(root, '.cache/widgets')) {
  const folders = readdirSync(resolve(root, 'src/widgets'), { withFileTypes: true }).filter(item => item.isDirectory());
  const entries = folders
    .flatMap(({ name }) =>
      kinds.map(kind => ({ name: `${name}-${kind}`, entry: resolve(root, 'src/widgets', name, `${kind}.module.ts`) })),
    )
    .filter(({ entry }) => existsSync(entry));

  const compiled = compile(
    entries.map(({ entry }) => entry),
    root,
    ownPackages,
  );
  const bundles = await Promise.all(entries.map(async item => ({ ...item, code: await bundle({ ...item, ...compiled, root }) })));

  rmSync(target, { recursive: true, force: true });
  mkdirSync(target, { recursive: true });
  for (const { name, code } of bundles) writeFileSync(resolve(target, `${name}.umd.js`), code);
  return bundles.map(({ name }) => name);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const names = await buildWidgets();
  console.log(`Built ${names.length} widget bundles.`);
}
