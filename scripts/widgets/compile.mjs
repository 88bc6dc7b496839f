import {
  createCompilerHost,
  createProgram,
  defaultGatherDiagnostics,
  formatDiagnostics,
  readConfiguration,
} from '@angular/compiler-cli';
import { transform } from 'esbuild';
import { resolve, sep } from 'node:path';
import { pathToFileURL } from 'node:url';
import { compileStringAsync } from 'sass';

/**
 * Compiles the widgets below `folder` ahead of time, in memory.
 * Gives the scripts by their source path, and the names that each of the app's own shared packages exports.
 */
export async function compile(entries, folder, root, packages) {
  const { options } = readConfiguration(resolve(root, 'tsconfig.widgets.json'));
  const isWidget = path => resolve(path).startsWith(folder + sep);
  const host = createCompilerHost({ options });
  // Without `readResource`, the compiler doesn't call `transformResource`.
  host.readResource = path => host.readFile(path);
  host.transformResource = async (text, { type, resourceFile, containingFile }) => {
    if (type !== 'style') return null;
    // The styles of shared components are left out, since the app brings them.
    if (!isWidget(containingFile)) return { content: '' };
    const { css } = await compileStringAsync(text, {
      url: pathToFileURL(resourceFile ?? containingFile),
      loadPaths: [resolve(root, 'src/styles'), resolve(root, 'node_modules')],
    });
    // Adds the prefixes that Safari needs, as the app's own build does.
    const { code } = await transform(css, { loader: 'css', minify: true, target: 'ios15.6' });
    return { content: code.trim() };
  };

  const scripts = new Map();
  host.writeFile = (_path, text, _mark, _error, [source] = []) => scripts.set(resolve(source.fileName), text);

  const indexes = [...new Set(packages)].map(name => [name, resolve(root, options.paths[name][0])]);
  const rootNames = [...entries, ...indexes.map(([, index]) => index)];
  const program = createProgram({ rootNames, options, host });
  await program.loadNgStructureAsync();
  const errors = defaultGatherDiagnostics(program).filter(({ category }) => category === 1);
  if (errors.length) throw new Error(formatDiagnostics(errors, host));

  program.emit({
    emitCallback: ({ program, targetSourceFile, writeFile, customTransformers }) =>
      isWidget(targetSourceFile.fileName)
        ? program.emit(targetSourceFile, writeFile, undefined, false, customTransformers)
        : { emitSkipped: true, diagnostics: [], emittedFiles: [] },
  });

  const ts = program.getTsProgram();
  const checker = ts.getTypeChecker();
  const exported = Object.fromEntries(
    indexes.map(([name, index]) => {
      const symbol = checker.getSymbolAtLocation(ts.getSourceFile(index));
      return [name, new Set(symbol ? checker.getExportsOfModule(symbol).map(({ name }) => name) : [])];
    }),
  );
  return { scripts, exported };
}
