import { nodeResolve } from '@rollup/plugin-node-resolve';
import { transform } from 'esbuild';
import { basename, dirname, relative, resolve, sep } from 'node:path';
import { rollup } from 'rollup';
import { ownPackages, sharedModules } from './shared-modules.mjs';

/**
 * Writes one compiled widget as a bundle for the run-time module loader. It holds the widget's own files and the packages that only
 * the widget uses, and names the shared modules. What the widget loads later by import() becomes a file of its own beside the bundle.
 * Gives all files, each with its name, its code and the paths of what it holds.
 */
export async function bundle({ entry, name, scripts, exported, root }) {
  const sourceOf = (source, importer) => {
    const path = resolve(dirname(importer), source);
    return [`${path}.ts`, `${path}/index.ts`].find(candidate => scripts.has(candidate));
  };
  const ownPackageOf = (source, importer) => {
    if (!source.startsWith('.') || !scripts.has(importer)) return undefined;
    const place = relative(root, resolve(dirname(importer), source))
      .split(sep)
      .join('/');
    return ownPackages[Object.keys(ownPackages).find(folder => place.startsWith(`${folder}/`))];
  };

  const lateParts = [];
  const widgetFiles = {
    name: 'widget-files',
    resolveId(source, importer) {
      if (sharedModules.includes(source)) return { id: source, external: true };
      if (!importer) return source;
      const shared = ownPackageOf(source, importer);
      return shared ? { id: shared, external: true } : sourceOf(source, importer);
    },
    // Each part that is loaded later is built on its own. Otherwise Rollup would move what both parts use to a third file, and
    // the bundle's module with it.
    resolveDynamicImport(source, importer) {
      const entry = sourceOf(source, importer);
      if (!entry) return null;
      const part = { entry, name: `${name}.${basename(source)}` };
      lateParts.push(part);
      return { id: `./${part.name}.umd.js`, external: true };
    },
    load: id => scripts.get(id),
    transform(code, id) {
      if (code.includes('ɵɵngDeclare'))
        throw new Error(`${name} can't carry ${relative(root, id)}: only the app links Angular libraries.`);
      for (const { source, specifiers } of this.parse(code).body.filter(({ type }) => type === 'ImportDeclaration')) {
        const shared = ownPackageOf(source.value, id);
        const missing = shared && specifiers.find(({ imported }) => imported && !exported[shared].has(imported.name));
        if (missing) throw new Error(`"${shared}" does not export ${missing.imported.name}, which ${name} draws with.`);
      }
      return null;
    },
  };

  const build = await rollup({
    input: entry,
    plugins: [widgetFiles, nodeResolve({ browser: true })],
    treeshake: { moduleSideEffects: false },
    onwarn(warning, warn) {
      if (warning.code !== 'UNRESOLVED_IMPORT') return warn(warning);
      const shared = ownPackages[warning.exporter.replace(/^~/, 'src')];
      const hint = shared ? `which widgets import as "${shared}"` : 'which is neither shared with widgets nor a package';
      throw new Error(`${relative(root, warning.id)} imports "${warning.exporter}", ${hint}.`);
    },
  });
  const { output } = await build.generate({ format: 'system', exports: 'named', name, inlineDynamicImports: true });
  await build.close();
  const { code } = await transform(output[0].code, {
    minify: true,
    target: ['es2022', 'ios15.6'],
    define: { ngDevMode: 'false', ngJitMode: 'false' },
  });
  const parts = await Promise.all(lateParts.map(part => bundle({ ...part, scripts, exported, root })));
  return [{ name, code, holds: Object.keys(output[0].modules) }, ...parts.flat()];
}
