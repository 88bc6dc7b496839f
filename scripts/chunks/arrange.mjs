// Groups the scripts of a build anew for slow networks, where each request costs more than its bytes. The bundler makes a large first load
// and many small files after it. This makes of them:
//   polyfills, main   what the first screen runs, and the tiny scripts that it asks for soon after.
//                     What only the blocks of designed pages can ask for is taken out before (see split.mjs).
//   page, blocks      what every designed page needs, and what its blocks need: the page starts while the blocks are still on their way
//   shared            the part of both that members may also need before they see such a page
//   common            the small part of both that other screens need, so that these don't load the rest
// All other scripts stay as the bundler made them.
import { transform } from 'esbuild';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { rollup } from 'rollup';
import { reach, split } from './split.mjs';

/** A script that the first load would import later is put into it up to this number of characters: a request costs as much. */
const tiny = 4000;
/** The most characters that "common" takes for one screen. A screen that needs more of a page's scripts loads them all. */
const little = 15_000;

/**
 * The options name scripts that the app imports later, as the bundler does: `page` those that every designed page starts with, `sooner`
 * those that members may need before one, and `late` the one that hands whole packages to the blocks.
 * The bundler must not have shortened the names in its scripts. When anything fails, the folder stays as it was.
 */
export async function arrange(folder, { page, sooner, late }) {
  const files = readdirSync(folder).filter(name => name.endsWith('.js'));
  const find = start => {
    const found = files.filter(name => name.startsWith(`${start}-`));
    if (found.length !== 1) throw new Error(`The build has ${found.length} scripts "${start}", not one`);
    return found[0];
  };
  const begins = ['polyfills', 'main'].map(find);
  const scripts = split(new Map(files.map(name => [name, readFileSync(resolve(folder, name), 'utf8')])), begins, find(late));

  const modules = new Map();
  const plugin = {
    name: 'scripts',
    resolveId: source => source.replace('./', ''),
    load: id => scripts.get(id),
    // Lets each `import()` outlast a gap in the network: see src/steady-import.ts.
    renderDynamicImport: ({ targetChunk }) => targetChunk && { left: 'steadyImport(', right: ')' },
    buildEnd() {
      for (const id of this.getModuleIds()) modules.set(id, this.getModuleInfo(id));
    },
    // Minified here, since the files are named by a hash of the result, and browsers keep them for good.
    renderChunk: code => transform(code, { minify: true, format: 'esm', target: ['es2022', 'ios15.6'] }),
  };
  const build = await rollup({ input: begins, treeshake: false, plugins: [plugin] });
  const { output } = await build.generate({
    entryFileNames: nameAnew,
    chunkFileNames: nameAnew,
    onlyExplicitManualChunks: true,
    manualChunks: group(modules, { begins, page: page.map(find), sooner: sooner.map(find), late: find(late) }),
  });
  await build.close();

  const index = resolve(folder, 'index.html');
  const html = readFileSync(index, 'utf8').replace(/<link rel="modulepreload"[^>]*>/g, '');
  const rename = (text, name) => text.replace(name, output.find(({ facadeModuleId }) => facadeModuleId === name).fileName);
  const pages = ['blocks', 'shared', 'common', 'page'].flatMap(wanted => output.filter(({ name }) => name === wanted));
  const newHtml = begins
    .reduce(rename, html)
    .replace('<script src="main-', `<script data-pages="${pages.map(({ fileName }) => fileName).join(' ')}" src="main-`);
  for (const name of files) rmSync(resolve(folder, name));
  for (const { fileName, code } of output) writeFileSync(resolve(folder, fileName), code);
  writeFileSync(index, newHtml);
}

/** Gives Rollup's `manualChunks`, which names the file for each module. Where it names none, Rollup chooses. */
function group(modules, { begins, page, sooner, late }) {
  const needs = ids => reach(ids, id => modules.get(id).importedIds);
  const sizeOf = ids => ids.reduce((sum, id) => sum + modules.get(id).code.length, 0);
  const start = needs(begins);
  const soon = [...start].flatMap(id => modules.get(id).dynamicallyImportedIds);
  const first = needs([...begins, ...soon.filter(id => sizeOf([...needs([id])].filter(needed => !start.has(needed))) < tiny)]);
  const [polyfills, atPage, before, ofPage] = [begins.slice(0, 1), [...page, late], sooner, page].map(needs);
  const common = [...modules.values()]
    .flatMap(({ dynamicallyImportedIds }) => dynamicallyImportedIds)
    .filter(id => !atPage.has(id))
    .map(id => [...needs([id])].filter(needed => atPage.has(needed) && !first.has(needed)))
    .filter(shared => sizeOf(shared) < little)
    .flat();
  return id => {
    if (first.has(id)) return polyfills.has(id) ? 'polyfills' : 'main';
    if (!atPage.has(id)) return undefined;
    if (common.includes(id)) return 'common';
    if (before.has(id)) return 'shared';
    return ofPage.has(id) ? 'page' : 'blocks';
  };
}

/** A file name with a hash of the new content in place of the bundler's hash. */
function nameAnew({ name }) {
  return `${name.replace(/-[A-Z0-9]{8}\b.*/, '')}-[hash].js`;
}
