// Arranges the scripts of a build for slow networks, where each request costs more than its bytes: a small first load, then few files
// with all that the first designed page needs.
import { transform } from 'esbuild';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { rollup } from 'rollup';
import { reach, split } from './split.mjs';

/**
 * `page` names the scripts that a designed page begins with, as the bundler names them, and `sooner` those that members may need
 * without one: what both need becomes a file of its own. Of the first load, all goes that only the script `late` needs.
 * The bundler must not have shortened the names in its scripts. When anything fails, the folder stays as it was.
 */
export async function arrange(folder, { page, sooner, late }) {
  const files = readdirSync(folder).filter(name => name.endsWith('.js'));
  const find = start => {
    const found = files.find(name => name.startsWith(`${start}-`));
    if (!found) throw new Error(`The build has no script "${start}"`);
    return found;
  };
  const begins = ['polyfills', 'main'].map(find);
  const scripts = split(new Map(files.map(name => [name, readFileSync(resolve(folder, name), 'utf8')])), begins, find(late));

  const build = await rollup({
    input: begins,
    treeshake: false,
    plugins: [{ name: 'scripts', resolveId: source => source.replace('./', ''), load: id => scripts.get(id) }],
  });
  const loads = new Map(build.cache.modules.map(({ id, dependencies }) => [id, dependencies]));
  const needs = starts => reach(starts, id => loads.get(id));
  const [polyfills, first, atPage, before] = [begins.slice(0, 1), begins, page.map(find), sooner.map(find)].map(needs);
  const fileOf = id => {
    if (first.has(id)) return polyfills.has(id) ? 'polyfills' : 'main';
    if (atPage.has(id)) return before.has(id) ? 'shared' : 'page';
    return undefined;
  };
  const { output } = await build.generate({
    entryFileNames: nameAnew,
    chunkFileNames: nameAnew,
    onlyExplicitManualChunks: true,
    manualChunks: fileOf,
  });
  await build.close();
  const arranged = await Promise.all(
    output.map(({ code }) => transform(code, { minify: true, format: 'esm', target: 'es2022' })),
  );

  const index = resolve(folder, 'index.html');
  const html = readFileSync(index, 'utf8').replace(/<link rel="modulepreload"[^>]*>/g, '');
  const rename = (text, name) => text.replace(name, output.find(({ facadeModuleId }) => facadeModuleId === name).fileName);
  for (const name of files) rmSync(resolve(folder, name));
  output.forEach(({ fileName }, index) => writeFileSync(resolve(folder, fileName), arranged[index].code));
  writeFileSync(index, begins.reduce(rename, html));
}

/** A name for the new content of a file, without the bundler's mark of the old one. */
function nameAnew({ name }) {
  return `${name.replace(/-[A-Z0-9]{8}\b.*/, '')}-[hash].js`;
}
