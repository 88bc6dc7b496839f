import { transform } from 'esbuild';
import { dirname, relative, resolve, sep } from 'node:path';
import { rollup } from 'rollup';
import { ownPackages, sharedModules } from './shared-modules.mjs';

/**
 * Writes one compiled widget as a bundle for the run-time module loader.
 * It holds the widget's own files only: anything else must be a shared module, or the build fails.
 */
export async function bundle({ entry, name, scripts, exported, root }) {
  const inner = {
    name: 'widget-files',
    resolveId(source, importer) {
      if (sharedModules.includes(source)) return { id: source, external: true };
      if (!importer) return source;
      const path = resolve(dirname(importer), source);
      const file = [`${path}.ts`, `${path}/index.ts`].find(candidate => scripts.has(candidate));
      if (source.startsWith('.') && file) return file;

      const place = relative(root, path).split(sep).join('/');
      const own = Object.keys(ownPackages).find(folder => place.startsWith(`${folder}/`));
      if (source.startsWith('.') && own) return { id: ownPackages[own], external: true };
      throw new Error(`${relative(root, importer)} imports "${source}", which is not shared with widgets.`);
    },
    load: id => scripts.get(id),
    transform(code, id) {
      for (const { source, specifiers } of this.parse(code).body.filter(({ type }) => type === 'ImportDeclaration')) {
        const place = relative(root, resolve(dirname(id), source.value))
          .split(sep)
          .join('/');
        const folder = Object.keys(ownPackages).find(own => source.value.startsWith('.') && place.startsWith(`${own}/`));
        const missing =
          folder && specifiers.find(({ imported }) => imported && !exported[ownPackages[folder]].has(imported.name));
        if (missing)
          throw new Error(`"${ownPackages[folder]}" does not export ${missing.imported.name}, which ${name} draws with.`);
      }
      return null;
    },
  };

  const build = await rollup({ input: entry, plugins: [inner], treeshake: { moduleSideEffects: false } });
  const { output } = await build.generate({ format: 'system', exports: 'named', name });
  await build.close();
  const { code } = await transform(output[0].code, {
    minify: true,
    target: 'es2022',
    define: { ngDevMode: 'false', ngJitMode: 'false' },
  });
  return code;
}
