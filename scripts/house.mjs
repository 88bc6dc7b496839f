// Which folder of src may import which: every room from the rows below its own, through the room's index.
// The folders inside a room may import one another, but not in a circle.
import { readdirSync, readFileSync } from 'node:fs';
import { posix, relative, resolve, sep } from 'node:path';

/** The rows of the house, from the top down. A name that ends in "/" stands for each folder inside. */
const rows = [
  ['app'],
  ['features/', 'auth/screens', 'auth/older-screens'],
  ['shared', 'auth/app', 'auth/toasts', 'page-builder'],
  ['widgets'],
  ['widget-core'],
  ['data/', 'fields'],
  ['mobile-platform', 'auth/core', 'auth/device-print'],
  ['ui/solvance', 'ui/ostrelos'],
  ['ui/core'],
  ['device'],
  ['util'],
  ['environments'],
];

const packages = {
  'in-app-browser': 'device',
  'ostrelos-ui-components': 'ui/ostrelos',
  'ostrelos-ui-components/experimental-solvance': 'ui/solvance',
  'trdx-ostrelos-ui-widget-core': 'widget-core',
};

/** The room that a path below src lies in, and its row; nothing for the files that stand outside the house. */
function roomOf(path) {
  for (const [row, names] of rows.entries()) {
    for (const name of names) {
      if (!name.endsWith('/') && (path === name || path.startsWith(`${name}/`))) return { room: name, row };
      if (name.endsWith('/') && path.startsWith(name)) return { room: name + path.slice(name.length).split('/')[0], row };
    }
  }
  return undefined;
}

/** The folder inside a room that a path below src leads into, if any. */
const folderOf = (room, path) => path.slice(room.length + 1).split('/', 2)[0];
const isForUse = path => /(?<!\.(spec|gallery))\.ts$/.test(path);

const inside = new Map();

/** For each folder inside a room, those that it imports. Parts that `import()` fetches later may come from a folder above. */
function foldersOf(room, sourceRoot) {
  if (inside.has(room)) return inside.get(room);
  const folders = new Map();
  inside.set(room, folders);
  for (const name of readdirSync(resolve(sourceRoot, room), { recursive: true }).filter(isForUse)) {
    if (!name.includes(sep)) continue;
    const path = `${room}/${name.split(sep).join('/')}`;
    const folder = folderOf(room, path);
    const imports = readFileSync(resolve(sourceRoot, path), 'utf8').matchAll(/ from '(\.[^']+)'/g);
    const imported = Array.from(imports, ([, specifier]) => folderOf(room, posix.join(path, '..', specifier)));
    folders.set(folder, new Set([...(folders.get(folder) ?? []), ...imported]));
  }
  return folders;
}

/** Gives an error message if the imported folder itself imports the importing one, directly or by way of others. */
function circle(room, importing, imported, sourceRoot) {
  const [above, below] = [importing, imported].map(path => folderOf(room, path));
  const folders = foldersOf(room, sourceRoot);
  if (above === below || !folders.has(above) || !isForUse(importing)) return undefined;
  const needed = new Set([below]);
  for (const folder of needed) for (const next of folders.get(folder) ?? []) needed.add(next);
  return needed.has(above) ? `"${below}" needs "${above}" itself. Move what both need into a folder below them.` : undefined;
}

function problem(from, specifier, sourceRoot, isLate) {
  const here = relative(sourceRoot, from).split(sep).join('/');
  const own = roomOf(here);
  if (!own) return undefined;

  const inner = specifier.startsWith('.');
  const target = inner
    ? relative(sourceRoot, resolve(from, '..', specifier))
        .split(sep)
        .join('/')
    : (packages[specifier] ?? (specifier.startsWith('~/') ? specifier.slice(2) : undefined));
  if (target === undefined) return undefined;
  if (target.startsWith('testing')) return here.endsWith('.spec.ts') ? undefined : 'Only tests may import the test helpers.';

  const other = roomOf(target);
  if (!other) return `No row in scripts/house.mjs has a place for "${specifier}".`;
  if (other.room === own.room) {
    if (!inner) return `Inside ${own.room}, import by relative path.`;
    return isLate ? undefined : circle(own.room, here, target, sourceRoot);
  }
  if (inner) return `Import ${other.room} as "~/${other.room}".`;
  if (target !== other.room) return `Import ${other.room} through its index: "~/${other.room}".`;
  if (other.room === 'widgets') return 'Widgets are separate bundles: nobody imports one.';
  if (other.row <= own.row) return `${own.room} may import only from the rows below it, and ${other.room} is not below.`;
  return undefined;
}

/** The lint rule `house/imports`. */
export const imports = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const sourceRoot = resolve(context.cwd, 'src');
    const check = node => {
      const specifier = node.source?.value;
      if (typeof specifier !== 'string') return;
      const message = problem(context.filename, specifier, sourceRoot, node.type === 'ImportExpression');
      if (message) context.report({ node: node.source, message });
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check, ImportExpression: check };
  },
};
